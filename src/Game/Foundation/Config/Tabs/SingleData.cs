using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Game;

/// <summary>
/// A row of a <see cref="DataTable"/>: its cells by field, without the empty ones, for which the table's defaults stand. A cell that has
/// neither, or can't be read as it is asked for, is a <see cref="FormatException"/>.
/// </summary>
public sealed class SingleData : Dictionary<string, string>
{
    public DataTable? Table { get; internal set; }

    /// <summary>The id of the row.</summary>
    public string SingleDataKey { get; internal set; } = "";

    /// <summary>Null for all that people write when they mean "nothing".</summary>
    public static string? StringFilter(string text) => text is "" or "Null" or "null" or "NULL" or "nu11" or "none" or "nil" ? null : text;

    public string? GetString(string field) => Get(field, StringFilter);
    public int GetInt(string field) => Get(field, ParseTool.String2Int);
    public float GetFloat(string field) => Get(field, ParseTool.String2Float);
    public bool GetBool(string field) => Get(field, bool.Parse);
    public Vector2 GetVector2(string field) => Get(field, ParseTool.String2Vector2);
    public Vector3 GetVector3(string field) => Get(field, ParseTool.String2Vector3);
    public SKColorF GetColor(string field) => Get(field, ParseTool.String2Color);
    public string[] GetStringArray(string field) => Get(field, ParseTool.String2StringArray);
    public int[] GetIntArray(string field) => Get(field, ParseTool.String2IntArray);
    public float[] GetFloatArray(string field) => Get(field, ParseTool.String2FloatArray);
    public bool[] GetBoolArray(string field) => Get(field, ParseTool.String2BoolArray);
    public Vector2[] GetVector2Array(string field) => Get(field, ParseTool.String2Vector2Array);
    public Vector3[] GetVector3Array(string field) => Get(field, ParseTool.String2Vector3Array);

    private T Get<T>(string field, Func<string, T> read, [CallerMemberName] string getter = "")
    {
        var cell = this.GetValueOrDefault(field) ?? Table?.GetDefault(field);
        try
        {
            return read(cell ?? throw new FormatException("Don't Exist Value or DefaultValue"));
        }
        catch (FormatException mistake)
        {
            throw new FormatException(
                $"SingleData {getter} Error TableName is :->{Table?.TableName}<- key : ->{field}<-  singleDataName : ->{SingleDataKey}<- content: ->{cell}<- \n{mistake.Message}", mistake);
        }
    }
}
