using System.Buffers;
using System.Buffers.Text;
using System.Text;
using System.Text.Json;

namespace Game;

/// <summary>The values of one record by their keys, in the order in which the keys came.</summary>
public sealed class RecordTable
{
    // A board in play is saved after every move: what it is written into stays for the next time.
    private static readonly ArrayBufferWriter<byte> Written = new();
    private static readonly SearchValues<char> Plain =
        SearchValues.Create([.. Enumerable.Range(' ', '~' - ' ' + 1).Select(sign => (char)sign).Where(sign => sign is not ('"' or '\\'))]);

    private readonly OrderedDictionary<string, SingleField> fields = [];

    /// <summary>Members of the text that couldn't be read, each with what is wrong with it.</summary>
    public List<string> Faults { get; } = [];

    public bool TryGet(string key, out SingleField field) => fields.TryGetValue(key, out field);

    public void Set(string key, SingleField field) => fields[key] = field;

    /// <summary>Reads the text of a record file. A text that is no JSON object is an error.</summary>
    public static RecordTable Analysis(ReadOnlyMemory<byte> text)
    {
        // Some editors put a mark before the text.
        if (text.Span.StartsWith(Encoding.UTF8.Preamble)) text = text[Encoding.UTF8.Preamble.Length..];
        using var document = JsonDocument.Parse(text);
        if (document.RootElement.ValueKind != JsonValueKind.Object) throw new JsonException("The text holds no JSON object.");

        var table = new RecordTable();
        foreach (var member in document.RootElement.EnumerateObject())
        {
            try
            {
                table.Set(member.Name, ReadField(member.Value));
            }
            catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException or KeyNotFoundException)
            {
                table.Faults.Add($"{member.Name}: {error.Message}");
            }
        }
        return table;
    }

    /// <summary>
    /// The text of the record file: a JSON object of texts, each the JSON of one field, with nothing but ASCII in it.
    /// It holds until the next table is written.
    /// </summary>
    public ReadOnlySpan<byte> Serialize()
    {
        Written.ResetWrittenCount();
        Written.Write("{"u8);
        foreach (var (key, field) in fields)
        {
            Written.Write(Written.WrittenCount == 1 ? "\""u8 : ",\""u8);
            Write(key, "\\"u8, "\""u8);
            Written.Write("\":\"{\\\"m_type\\\":"u8);
            WriteNumber((int)field.Type);
            Written.Write(",\\\"m_content\\\":\\\""u8);
            Write(field.Content, "\\\\"u8, "\\\""u8);
            Written.Write("\\\",\\\"m_enumType\\\":\\\""u8);
            Write(field.EnumType, "\\\\"u8, "\\\""u8);
            Written.Write("\\\"}\""u8);
        }
        Written.Write("}"u8);
        return Written.WrittenSpan;
    }

    private static SingleField ReadField(JsonElement value)
    {
        using var document = JsonDocument.Parse(value.ValueKind == JsonValueKind.String ? value.GetString()! : value.GetRawText());
        var members = document.RootElement;
        var field = new SingleField(
            (FieldType)members.GetProperty("m_type").GetInt32(),
            members.GetProperty("m_content").GetString() ?? "",
            members.TryGetProperty("m_enumType", out var type) ? type.GetString() ?? "" : "");
        if (!Enum.IsDefined(field.Type)) throw new FormatException($"There is no type {(int)field.Type}.");
        if (field.Type == FieldType.Bool) field.GetBool();
        return field;
    }

    // A text within a text has its backslashes and quotes escaped once more, so both are given as they are to be written.
    private static void Write(ReadOnlySpan<char> text, ReadOnlySpan<byte> backslash, ReadOnlySpan<byte> quote)
    {
        while (true)
        {
            var plain = text.IndexOfAnyExcept(Plain);
            if (plain < 0) plain = text.Length;
            Encoding.ASCII.GetBytes(text[..plain], Written);
            if (plain == text.Length) return;
            WriteEscaped(text[plain], backslash, quote);
            text = text[(plain + 1)..];
        }
    }

    private static void WriteEscaped(char sign, ReadOnlySpan<byte> backslash, ReadOnlySpan<byte> quote)
    {
        Written.Write(sign > '~' ? "\\"u8 : backslash);
        switch (sign)
        {
            case '"': Written.Write(quote); break;
            case '\\': Written.Write(backslash); break;
            case '\b': Written.Write("b"u8); break;
            case '\f': Written.Write("f"u8); break;
            case '\n': Written.Write("n"u8); break;
            case '\r': Written.Write("r"u8); break;
            case '\t': Written.Write("t"u8); break;
            default:
                Written.Write("u"u8);
                WriteNumber(sign, new StandardFormat('x', 4));
                break;
        }
    }

    private static void WriteNumber(int number, StandardFormat format = default)
    {
        Utf8Formatter.TryFormat(number, Written.GetSpan(11), out var length, format);
        Written.Advance(length);
    }
}
