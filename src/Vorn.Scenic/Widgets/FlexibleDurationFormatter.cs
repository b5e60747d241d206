using System.Globalization;
using System.Text;

namespace Vorn.Scenic;

/// <summary>Makes a text of seconds: "1d 01h" with two units, "01m" where there is no more.</summary>
public sealed class FlexibleDurationFormatter : DataProvider
{
    private const int SecondsPerDay = 86400, SecondsPerHour = 3600, SecondsPerMinute = 60;

    /// <summary>In seconds.</summary>
    public DataBinding Argument = new();

    /// <summary>Stand after their values.</summary>
    public DataBinding DaysSymbol = new(), HoursSymbol = new(), MinutesSymbol = new(), SecondsSymbol = new();

    /// <summary>The greatest number of values. Those that are 0 are left out and do not count.</summary>
    public int TimeUnits;

    public override object Value => Format((long)Math.Ceiling(Argument.As<double>()));

    private string Format(long seconds)
    {
        var text = new StringBuilder();
        int left = TimeUnits;
        Append(seconds / SecondsPerDay, DaysSymbol, "{0}{1}");
        Append(seconds % SecondsPerDay / SecondsPerHour, HoursSymbol, " {0:00}{1}");
        Append(seconds % SecondsPerHour / SecondsPerMinute, MinutesSymbol, " {0:00}{1}");
        Append(seconds % SecondsPerMinute, SecondsSymbol, " {0:00}{1}");
        return text.ToString().Trim();

        void Append(long value, DataBinding symbol, string format)
        {
            if (left > 0 && value > 0)
            {
                text.AppendFormat(CultureInfo.InvariantCulture, format, value, symbol.Value);
                left--;
            }
        }
    }
}
