namespace Vorn.Model;

/// <summary>Asks for the letters that open this account on another computer.</summary>
public sealed class AccountCodeData : IRequestData
{
    public string Uri => "/account/code";
}
