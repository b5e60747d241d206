using System.Text;

namespace Common.Utility;

public static class EncodingHelper
{
    /// <summary>Every character outside ASCII becomes a question mark.</summary>
    public static string ToAscii(string input) => Encoding.ASCII.GetString(Encoding.ASCII.GetBytes(input));
}
