using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Game;

/// <summary>A value kept as text, together with its kind.</summary>
public readonly record struct SingleField(FieldType Type, string Content, string EnumType = "")
{
    public SingleField(string? value) : this(FieldType.String, Whole(value ?? "")) { }
    public SingleField(bool value) : this(FieldType.Bool, value ? "True" : "False") { }
    public SingleField(int value) : this(FieldType.Int, value.ToString(CultureInfo.InvariantCulture)) { }
    public SingleField(float value) : this(FieldType.Float, value.ToString("G7", CultureInfo.InvariantCulture)) { }
    public SingleField(Vector2 value) : this(FieldType.Vector2, value.ToSaveString()) { }
    public SingleField(Vector3 value) : this(FieldType.Vector3, value.ToSaveString()) { }
    public SingleField(SKColorF value) : this(FieldType.Color, value.ToSaveString()) { }

    /// <summary>A number can be read as one. Otherwise it counts as 0.</summary>
    public bool IsWhole => Type switch
    {
        FieldType.Int => int.TryParse(Content, NumberStyles.Integer, CultureInfo.InvariantCulture, out _),
        FieldType.Float => float.TryParse(Content, NumberStyles.Float, CultureInfo.InvariantCulture, out _),
        _ => true
    };

    public string GetString() => Content;

    public bool GetBool() => bool.Parse(Content);

    public int GetInt() => int.TryParse(Content, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : 0;

    public float GetFloat() => float.TryParse(Content, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : 0;

    public Vector2 GetVector2() => ParseTool.String2Vector2(Content);

    public Vector3 GetVector3() => ParseTool.String2Vector3(Content);

    public SKColorF GetColor() => ParseTool.String2Color(Content);

    public string[] GetStringArray() => ParseTool.String2StringArray(Content);

    public T GetEnum<T>() where T : struct, Enum => Enum.Parse<T>(Content);

    // A text cut in the middle of a sign, as emoji can be, could not be read again.
    private static string Whole(string text) =>
        text.AsSpan().IndexOfAnyInRange('\ud800', '\udfff') < 0 ? text : Encoding.UTF8.GetString(Encoding.UTF8.GetBytes(text));
}
