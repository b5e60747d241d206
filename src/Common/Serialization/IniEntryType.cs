namespace Common.Serialization;

public enum IniEntryType
{
    WhiteLine = 0,
    Comment = 1,
    Section = 2,
    KeyValue = 3,
}
