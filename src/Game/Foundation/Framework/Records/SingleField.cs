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
    public SingleField(IReadOnlyList<string> texts) : this(FieldType.StringArray, texts.ToSaveString()) { }
    public SingleField(Enum value) : this(FieldType.Enum, $"{value}", value.GetType().Name) { }

    /// <summary>What a value of that kind is before it was ever set: nothing, white, or the first member.</summary>
    /// <param name="enumType">The name of its type, for an enumeration.</param>
    public static SingleField Default(FieldType type, string enumType = "") => type switch
    {
        FieldType.Bool => new(false),
        FieldType.Int => new(0),
        FieldType.Float => new(0f),
        FieldType.Vector2 => new(Vector2.Zero),
        FieldType.Vector3 => new(Vector3.Zero),
        FieldType.Color => new(new SKColorF(1, 1, 1, 1)),
        FieldType.Enum => new(type, Enum.GetNames(FindEnum(enumType))[0], enumType),
        _ => new(type, "")
    };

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

    /// <summary>The member that is named, of the enumeration that is named with it.</summary>
    public Enum GetEnum()
    {
        if (Content == "") throw new FormatException("GetEnum Fail Content is null !");
        var type = FindEnum(EnumType);
        try
        {
            return (Enum)Enum.Parse(type, Content);
        }
        catch (Exception mistake) when (mistake is ArgumentException or OverflowException)
        {
            throw new FormatException($"Enum Parse Fail! EnumType is ->{EnumType}<-  GetEnumType() is ->{type}<- Content is ->{Content}<-\n{mistake.Message}", mistake);
        }
    }

    /// <summary>The value as it is shown to people.</summary>
    public string GetShowString() => Type switch
    {
        FieldType.Bool => $"{GetBool()}",
        FieldType.Int => $"{GetInt()}",
        FieldType.Float => $"{GetFloat()}",
        FieldType.Vector2 => $"{GetVector2()}",
        FieldType.Vector3 => $"{GetVector3()}",
        FieldType.Color => $"{GetColor()}",
        FieldType.Enum => $"{GetEnum()}",
        _ => Content
    };

    // The game's enumerations lie in several assemblies.
    private static Type FindEnum(string name)
    {
        if (name == "") throw new FormatException("EnumType is Null! ");
        return AppDomain.CurrentDomain.GetAssemblies().Select(assembly => assembly.GetType($"{nameof(Game)}.{name}")).FirstOrDefault(static type => type is { IsEnum: true })
            ?? throw new FormatException($"GetEnum Fail GetEnumType() is null !\u3000->{name}<-");
    }

    // A text cut in the middle of a sign, as emoji can be, could not be read again.
    private static string Whole(string text) =>
        text.AsSpan().IndexOfAnyInRange('\ud800', '\udfff') < 0 ? text : Encoding.UTF8.GetString(Encoding.UTF8.GetBytes(text));
}
