namespace Tormelin.Tests;

/// <summary>The pages of one subject. Such a class lies in the subject's folder, beside its tests, and is found by itself.</summary>
internal interface IPages
{
    IEnumerable<Page> Pages { get; }
}
