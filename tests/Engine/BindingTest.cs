using System.ComponentModel;

namespace Engine.Tests;

public sealed class BindingTest : ContentFixture
{
    [Test]
    public void WidgetsFollowTheContext()
    {
        Write("blueprints/boost.xml", """
            <object>
              <DataContextHolder/>
              <object name="label">
                <UiLabel/>
                <Doubled Number="{Points}"/>
                <DataField To="@label#UiLabel" Field="Text" Format="{0} points"><From Provider="@label#Doubled"/></DataField>
              </object>
              <object name="bar"><UiProgressBar/><DataField From="{Share}" To="@bar#UiProgressBar" Field="Value"/></object>
              <object name="hint"/>
              <DataActive From="{IsRunning}" Objects="@hint" Not="true"/>
              <object name="button"><DataCommand Command="Start"/></object>
            </object>
            """);
        var window = Blueprint.Create("boost");
        var (label, bar, hint) =
            (window.GetBelow<UiLabel>()!, window.GetBelow<UiProgressBar>()!, window.FindBelow("hint", inactive: true)!);
        var context = new Boost { Points = 4, Share = 0.5f };
        window.Get<DataContextHolder>()!.Context = context;
        Assert.That((label.Text, bar.Value, hint.ActiveSelf), Is.EqualTo(("8 points", 0.5f, true)));
        window.GetBelow<DataCommand>()!.Object.CallUp("Run");
        Assert.That((label.Text, hint.ActiveSelf), Is.EqualTo(("10 points", false)));

        window.Destroy();
        Run(1);
        Assert.That(context.HasListeners, Is.False);
    }

    public sealed class Doubled : DataProvider
    {
        public DataBinding Number = new();

        public override object? Value => Number.As<int>() * 2;
    }

    private sealed class Boost : INotifyPropertyChanged
    {
        public event PropertyChangedEventHandler? PropertyChanged;

        public int Points { get; set; }

        public float Share { get; set; }

        public bool IsRunning { get; set; }

        public bool HasListeners => PropertyChanged != null;

        public void Start()
        {
            (Points, IsRunning) = (5, true);
            PropertyChanged?.Invoke(this, new(nameof(Points)));
            PropertyChanged?.Invoke(this, new(nameof(IsRunning)));
        }
    }
}
