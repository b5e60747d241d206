/*
 * Makes its value anew on each Parse or ToString; the constructors wrap every shape of callback
 * into one that receives this object, so both methods only check whether there is one.
 */
namespace Vorn.Model;

/// <summary>A value whose text is made when a text is formatted. A content without a callback is itself a tag.</summary>
public sealed class I18nPlaceholderObject
{
    private readonly Func<I18nPlaceholderObject, object?>? callback;

    public I18nPlaceholderObject(object? content) => Content = content;

    public I18nPlaceholderObject(object? content, Func<object?, object?> callback)
        : this(content) => this.callback = self => callback(self.Content);

    public I18nPlaceholderObject(object? content, Func<object?, object[], object?> callback, params object[] parameters)
        : this(content) => (Parameters, this.callback) = (parameters, self => callback(self.Content, self.Parameters));

    /// <summary>
    /// Content stays null here; the callback can read Parameters from the object it receives.
    /// </summary>
    public I18nPlaceholderObject(Func<I18nPlaceholderObject, object?> callback, params object[] parameters) =>
        (Parameters, this.callback) = (parameters, callback);

    public object? Content { get; }

    public object[] Parameters { get; } = [];

    /// <summary>
    /// The caller's placeholders are passed on, so the nested text can use them too.
    /// </summary>
    public object? Parse(I18nManager i18nManager, I18nPlaceholders placeholders) =>
        callback is not null ? callback(this) : i18nManager.GetFormatted($"{Content}", placeholders);

    /// <summary>
    /// There is no manager here to look up a tag, so the content itself is written.
    /// </summary>
    public override string ToString() => $"{(callback is not null ? callback(this) : Content)}";
}
