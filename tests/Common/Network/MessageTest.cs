using Common.Network.Http;
using Common.Network.Rest;

namespace Common.Tests;

public sealed class MessageTest
{
    [TestCase("*", "*/*")]
    [TestCase("Text/HTML;Level=1; q=0.5;;word", "text/html;Level=1;q=0.5")]
    [TestCase("a/b; charset = \"x\"", "a/b;charset = \"x\"")]
    [TestCase("", null)]
    public void ParsesMediaTypes(string text, string? written) => Assert.That(MediaType.Parse(text)?.ToString(), Is.EqualTo(written));

    [TestCase("text", "'text' does not contain '/'")]
    [TestCase("text/", "'text/' does not contain subtype after '/'")]
    [TestCase("/json", "'type' must have text")]
    [TestCase("a/b;q=1;Q=2", "same key")]
    public void RefusesMalformedMediaTypes(string text, string message) =>
        Assert.That(() => MediaType.Parse(text), Throws.InstanceOf<ArgumentException>().With.Message.Contains(message));

    [TestCase("*/*", "a/b", true, true)]
    [TestCase("a/b", "a/*", false, true)]
    [TestCase("a/*+xml", "a/soap+xml", true, true)]
    [TestCase("a/soap+xml", "a/*+xml", false, true)]
    [TestCase("a/*+xml", "a/soap+json", false, false)]
    [TestCase("a/*", "b/c", false, false)]
    [TestCase("*/*", "", false, false)]
    public void MatchesMediaTypes(string one, string other, bool includes, bool isCompatible)
    {
        var (x, y) = (MediaType.Parse(one)!, MediaType.Parse(other));
        Assert.That((x.Includes(y), x.IsCompatibleWith(y)), Is.EqualTo((includes, isCompatible)));
    }

    [TestCase("*/*,t/*,t/h,t/h;level=1", "t/h;level=1,t/h,t/*,*/*", "t/h;level=1,t/h,t/*,*/*")]
    [TestCase("t/h;q=0.5,a/j,*/*;q=0.7", "t/h;q=0.5,a/j,*/*;q=0.7", "a/j,*/*;q=0.7,t/h;q=0.5")]
    public void SortsMediaTypes(string list, string bySpecificity, string byQuality)
    {
        var headers = new HttpHeaders { ["accept"] = list };
        var (exact, wanted) = (headers.Accept, headers.Accept);

        MediaType.SortBySpecificity(exact);
        MediaType.SortByQualityValue(wanted);

        Assert.That((MediaType.ToString(exact), MediaType.ToString(wanted)), Is.EqualTo((bySpecificity, byQuality)));
    }

    [Test]
    public void EqualityIgnoresCaseAndTheOrderOfParameters()
    {
        Assert.That(new HashSet<MediaType?> { MediaType.Parse("a/b;x=y;Q=1"), MediaType.Parse("A/B;q=1;x=Y") }, Has.Count.EqualTo(1));
        Assert.That(new HashSet<HttpMethod> { new("get"), HttpMethod.GET }, Has.Count.EqualTo(1));
        string[] ordered = ["a/b", "a/b;x=1", "a/b;X=2", "a/b;y=1", "a/c", "b/a"];
        Assert.That(MediaType.ToString(ordered.Reverse().Select(MediaType.Parse).Order()!), Is.EqualTo(string.Join(',', ordered)));
    }

    [Test]
    public void HeadersAreWrittenAndReadByTheirTypes()
    {
        var date = new DateTime(2030, 6, 12, 8, 0, 0, DateTimeKind.Utc);
        var headers = new HttpHeaders { ETag = "a", IfNoneMatch = ["b", "W/\"c\""], Allow = [HttpMethod.GET] };
        headers.Date = headers.LastModified = date;
        headers.Add("ALLOW", " put");
        headers.LastModified = null;

        Assert.That(headers.ToString(), Is.EqualTo(
            "Etag: \"a\"\nIf-None-Match: \"b\", W/\"c\"\nAllow: GET,  put\nDate: Wed, 12 Jun 2030 08:00:00 GMT\n"));
        Assert.That((headers.ETag, headers.IfNoneMatch[0], headers.Allow[1]), Is.EqualTo(("a", "b", HttpMethod.PUT)));
        Assert.That((headers.Date, headers.ContentLength), Is.EqualTo((date, -1)));
        Assert.That(() => headers.ContentType = new MediaType("text"), Throws.ArgumentException.With.Message.Contains("subtype '*'"));
        Assert.That(() => new HttpHeaders { { "Content-Length", "1" }, { "content-length", "1" } }.ContentLength,
            Throws.TypeOf<NotSupportedException>());
    }

    [Test]
    public void TemplatesEncodeTheirValuesAndFindThemAgain()
    {
        var template = new UriTemplate("/{a}/{b}.x/{a}/{c/d}");

        Assert.That(template.Expand("{b} /ä!", null).OriginalString, Is.EqualTo("/%7Bb%7D%20%2F%C3%A4%21/.x/%7Bb%7D%20%2F%C3%A4%21/{c/d}"));
        Assert.That(template.Match("/1/a%20b.x/1/{c/d}"), Is.EqualTo(new Dictionary<string, string> { ["a"] = "1", ["b"] = "a%20b" }));
        Assert.That((template.Matches("/1/2-x/1/{c/d}"), template.Match("/").Count), Is.EqualTo((false, 0)));
        Assert.That(() => template.Expand(1), Throws.ArgumentException.With.Message.EndsWith("expected 2; got 1"));
        Assert.That(() => template.Expand(new Dictionary<string, object?> { ["a"] = 1, ["z"] = 2 }),
            Throws.ArgumentException.With.Message.EndsWith("no value for 'b'"));
    }
}
