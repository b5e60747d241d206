/*
 * Wraps any object as a placeholder value: without a callback its text serves as a tag, with one
 * the callback makes the value.
 */
namespace Vorn.Model;

public static class I18nPlaceholderExtensions
{
    public static I18nPlaceholderObject ToI18nPlaceholder(this object obj) => new(obj);

    public static I18nPlaceholderObject ToI18nPlaceholder(this object obj, Func<object?, object?> callback) => new(obj, callback);

    public static I18nPlaceholderObject ToI18nPlaceholder(
        this object obj, Func<object?, object[], object?> callback, params object[] parameters) => new(obj, callback, parameters);
}
