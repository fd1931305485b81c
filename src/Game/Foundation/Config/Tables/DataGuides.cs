using static Game.CellForm;

namespace Game;

/// <summary>The steps of the lessons on the home screen.</summary>
public sealed class DataGuides : ConfigTable<DataGuides, GuidesKey, GuidesType>;

public enum GuidesKey
{
    Guide_1001, Guide_1002, Guide_1003, Guide_1004, Guide_1005, Guide_1006, Guide_1007, Guide_1008, Guide_1009, Guide_1010, Guide_1011,
    Guide_1051, Guide_1052, Guide_1053, Guide_1054, Guide_1055, Guide_1056, Guide_1057, Guide_1058, Guide_1059, Guide_1060, Guide_1101,
    Guide_1102, Guide_1103, Guide_1104, Guide_1201, Guide_1251, Guide_1252
}

public enum GuidesType
{
    ID,
    [Cell(typeof(GuidesKey), Optional = true)] Next,
    [Cell(Whole, Optional = true)] Index,
    /// <summary>1: a lesson begins with this step.</summary>
    [Cell(Whole, Optional = true)] IsBegin,
    /// <summary>Number of a <see cref="DoEventsKey"/>, if need be with "#" and the value it must carry.</summary>
    StartTrigger,
    /// <summary>Written like <see cref="StartTrigger"/>.</summary>
    EndTrigger,
    [Cell(Whole, Optional = true)] TalkID,
    [Cell(Whole, Optional = true)] DialoguePos,
    /// <summary>Key of the text.</summary>
    Dialogue
}
