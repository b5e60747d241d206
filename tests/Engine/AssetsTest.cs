using System.Diagnostics;

namespace Engine.Tests;

public sealed class AssetsTest : ContentFixture
{
    [Test]
    public void RequestsFindAssetsByEveryFormOfTheirName()
    {
        Write("Export/tiles__objects__mill01_desc.160x", "{}");
        Write("blueprints/UI/Popup.xml", "<object/>");
        var text = Finish(new AssetRequest("tiles__objects__mill01_desc.160x"));
        var window = Finish(new AssetRequest("UI/popup@160x"));
        Assert.Multiple(() =>
        {
            Assert.That(((TextAsset)text.Main!).Text, Is.EqualTo("{}"));
            Assert.That(window.Main, Is.SameAs(Assets.Get<SceneObject>("UI/Popup")));
            Assert.That((window.Progress, window.Assets[0].Name), Is.EqualTo((1f, "UI/Popup")));
        });
    }

    [Test]
    public void WhatAFileManagerHasLeftIsNoAsset()
    {
        foreach (string left in (string[])["atlases/.DS_Store", "Model/I18n/.DS_Store"])
        {
            Write(left, "");
            if (OperatingSystem.IsWindows())
                File.SetAttributes(Path.Combine(Assets.Root, left), FileAttributes.Hidden);
        }

        Assert.That(Assets.Aliases<Atlas>(), Is.Empty);
        Assert.That(TextAsset.LoadFolder("Model/I18n"), Is.Empty);
    }

    [TestCase("nothing", "the content has no such asset")]
    [TestCase("broken", "broken.xml:1: \"broken\": there is no component \"Nobody\"")]
    public void ARequestThatFailsEndsAndSaysWhy(string name, string error)
    {
        Write("blueprints/broken.xml", "<object><Nobody/></object>");
        var request = Finish(new AssetRequest(name));
        Assert.That(request.Error, Does.Contain(error));
        Assert.That(request.Main, Is.Null);
    }

    [Test]
    public void APlaceholderStandsInUnlessTheContentIsChecked()
    {
        string placeholder = "?";
        Assets.Add(new AssetKind(typeof(string), "words", File.ReadAllText, Placeholder: () => placeholder));
        Write("words/a.txt", "A");
        Assert.That((Assets.Get<string>("a"), Assets.Get<string>("b"), Assets.Has<string>("b")), Is.EqualTo(("A", "?", false)));
        Assets.Strict = true;
        try
        {
            Assert.That(() => Assets.Get<string>("b"), Throws.TypeOf<AssetException>());
        }
        finally
        {
            Assets.Strict = false;
        }
    }

    [Test]
    public void ThePicturesOfWindowsAreTexturesToo()
    {
        var page = new Texture("page", new Picture(2, 2, [.. Enumerable.Range(0, 16).Select(i => (byte)i)]));
        var atlas = new Atlas("ui", [new AtlasSprite("acorn", page, new RectInt(1, 0, 1, 1), default, default, default, 1)]);
        atlas.Save(Path.Combine(Directory.CreateDirectory(Path.Combine(Assets.Root, "atlases")).FullName, "ui.atlas"));
        Assets.Root = Assets.Root;

        var icon = Assets.Get<Texture>("Icons/acorn@160x");
        Assert.That((icon.Width, icon.Sprite), Is.EqualTo((1, Assets.Get<Atlas>("ui").Get("acorn"))));
        Assert.That(icon.ReadPicture().PremultipliedRgba, Is.EqualTo(new byte[] { 12, 13, 14, 15 }), "the lower right corner");
        Assert.That(Assets.Has<Texture>("Icons/chestnut"), Is.False);
    }

    [Test]
    public void AFolderOfTextsComesInTheOrderOfItsNames()
    {
        Write("Model/I18n/en.txt", "\uFEFFyes");
        Write("Model/I18n/de.txt", "ja");
        Write("Model/I18n/more/fr.txt", "oui");
        Assert.That(TextAsset.LoadFolder("Model/I18n").Select(text => (text.Name, text.Text)), Is.EqualTo([("de", "ja"), ("en", "yes")]));
        Assert.That(TextAsset.LoadFolder("Model/Nothing"), Is.Empty);
        Assert.That((TextAsset.Load("Model/I18n/de")?.Text, TextAsset.Load("Model/I18n/d")), Is.EqualTo(("ja", (TextAsset?)null)));
    }

    private static AssetRequest Finish(AssetRequest request)
    {
        for (var watch = Stopwatch.StartNew(); !request.Done && watch.Elapsed.TotalSeconds < 10;)
            Thread.Sleep(1);
        Assert.That(request.Done);
        return request;
    }
}
