using System.Text;

namespace Common.Serialization.Json;

/// <summary>Lays JSON text out in lines. Quoted runs stay as they are.</summary>
public static class JsonIndentFormatter
{
    private const string Indent = "    ";

    public static string PrettyPrint(string input)
    {
        var output = new StringBuilder(input.Length * 2);
        int level = 0;
        for (int index = 0; index < input.Length; index++)
        {
            char unit = input[index];
            switch (unit)
            {
                case '"' or '\'':
                    int end = EndOfRun(input, index);
                    output.Append(input, index, end - index);
                    index = end - 1;
                    break;
                case '{' or '[':
                    output.Append(unit);
                    BreakLine(output, ++level);
                    break;
                case '}' or ']':
                    BreakLine(output, --level);
                    output.Append(unit);
                    break;
                case ',':
                    output.Append(unit);
                    BreakLine(output, level);
                    break;
                case ':':
                    output.Append(" : ");
                    break;
                default:
                    if (!char.IsWhiteSpace(unit))
                        output.Append(unit);
                    break;
            }
        }

        return output.ToString();
    }

    private static int EndOfRun(string input, int start)
    {
        for (int index = start + 1; index < input.Length; index++)
        {
            if (input[index] == '\\')
                index++;
            else if (input[index] == input[start])
                return index + 1;
        }

        return input.Length;
    }

    private static void BreakLine(StringBuilder output, int level)
    {
        output.AppendLine();
        for (int i = 0; i < level; i++)
            output.Append(Indent);
    }
}
