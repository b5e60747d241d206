using System.Globalization;
using System.Text.RegularExpressions;
using Common.Network.Http;
using Common.Utility;

namespace Common.Network.Rest;

/// <summary>An address with placeholders, such as "/friends/{id}".</summary>
public sealed partial class UriTemplate
{
    private readonly string uriTemplateNeedles;

    /// <summary>Literal texts and names in turn, beginning and ending with a text.</summary>
    private readonly string[] pieces;

    public UriTemplate(string uriTemplate)
    {
        Assertion.ArgumentNotNull(uriTemplate, nameof(uriTemplate));
        uriTemplateNeedles = uriTemplate;
        pieces = uriTemplate.Contains('{') ? VariableNamesPrefix.Split(uriTemplate) : [uriTemplate];
        VariableNames = [.. pieces.Where((_, i) => i % 2 == 1).Distinct()];
    }

    /// <summary>Each once, in the order of first use.</summary>
    public IReadOnlyList<string> VariableNames { get; }

    [GeneratedRegex(@"\{([^/]+?)\}")]
    private static partial Regex VariableNamesPrefix { get; }

    // Made when it is needed: every request expands a template, none matches one.
    private Regex MatchRegex => field ??= new Regex($"^{Join(Regex.Escape, name => $"(?<{name}>.*)")}$");

    public Uri Expand(IDictionary<string, object?> uriVariables)
    {
        CheckAmount(uriVariables.Count);
        string text = Join(literal => literal, name => uriVariables.TryGetValue(name, out object? value)
            ? HttpUtils.UrlEncode(Convert.ToString(value, CultureInfo.InvariantCulture) ?? "")
            : throw new ArgumentException($"'uriVariables' dictionary has no value for '{name}'"));
        return new Uri(text, UriKind.RelativeOrAbsolute);
    }

    /// <param name="uriVariableValues">In the order of <see cref="VariableNames"/>.</param>
    public Uri Expand(params object?[] uriVariableValues)
    {
        CheckAmount(uriVariableValues.Length);
        return Expand(VariableNames.Zip(uriVariableValues).ToDictionary());
    }

    public bool Matches(string? uri) => uri is not null && MatchRegex.IsMatch(uri);

    /// <returns>The texts that stand for the variables, not decoded; empty if the address does not match.</returns>
    public IDictionary<string, string> Match(string uri)
    {
        Assertion.ArgumentNotNull(uri, nameof(uri));
        return MatchRegex.Match(uri).Groups.Values.Skip(1).ToDictionary(group => group.Name, group => group.Value);
    }

    public override string ToString() => uriTemplateNeedles;

    private string Join(Func<string, string> literal, Func<string, string> variable) =>
        string.Concat(pieces.Select((piece, i) => i % 2 == 0 ? literal(piece) : variable(piece)));

    private void CheckAmount(int amount)
    {
        if (amount != VariableNames.Count)
            throw new ArgumentException($"Invalid amount of variables values in '{this}': expected {VariableNames.Count}; got {amount}");
    }
}
