using System.Globalization;

namespace Vorn.Scenic;

/// <summary>Lets a text show seconds, or a time such as "0:03:54", without hours where there are none: "{wait:time}" is "3:54".</summary>
public sealed class ScenicI18nTimeFormatter() : I18nFormatterBase("time")
{
    public override string Format(object toFormat)
    {
        string time = toFormat as string ?? ScenicUIHelper.GetTimeString(Convert.ToInt64(toFormat, CultureInfo.InvariantCulture));
        return time is ['0', ':', var tens, ..] ? time[(tens == '0' ? 3 : 2)..] : time;
    }
}
