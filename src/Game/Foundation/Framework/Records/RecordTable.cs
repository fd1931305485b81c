using System.Text;
using System.Text.Json;

namespace Game;

/// <summary>The values of one record by their keys, in the order in which the keys came.</summary>
public sealed class RecordTable
{
    private const string Whole = "";

    private readonly OrderedDictionary<string, SingleField> fields = [];

    public int Count => fields.Count;

    /// <summary>What is wrong with members of the text that couldn't be read, or, under no name, with all of it.</summary>
    public Dictionary<string, string> Faults { get; } = [];

    public bool TryGet(string key, out SingleField field) => fields.TryGetValue(key, out field);

    /// <summary>For values that have to be there.</summary>
    public SingleField GetRecord(string key) => TryGet(key, out var field) ? field : throw new KeyNotFoundException("RecordTable Not Find " + key);

    public void Set(string key, SingleField field) => fields[key] = field;

    /// <summary>Keeps a member by its name alone.</summary>
    public void SetEnumRecord(string key, Enum value) => Set(key, new SingleField($"{value}"));

    public void Clear() => fields.Clear();

    /// <summary>Takes over all values of another table.</summary>
    public void Join(RecordTable other)
    {
        foreach (var (key, field) in other.fields) fields[key] = field;
    }

    /// <summary>The values whose keys another table doesn't have.</summary>
    public RecordTable Without(RecordTable other)
    {
        var rest = new RecordTable();
        foreach (var (key, field) in fields)
            if (!other.fields.ContainsKey(key)) rest.Set(key, field);
        return rest;
    }

    /// <summary>Takes from a copy what is damaged or missing here. True when there was anything.</summary>
    public bool Mend(RecordTable copy)
    {
        var hasLacked = false;
        foreach (var (key, field) in copy.fields)
        {
            if (!Faults.Remove(key) && fields.ContainsKey(key)) continue;
            fields[key] = field;
            hasLacked = true;
        }
        if (copy.Faults.Count == 0) Faults.Remove(Whole);
        return hasLacked;
    }

    public static RecordTable Unreadable(string fault) => new() { Faults = { [Whole] = fault } };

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
            var key = Whole;
            try
            {
                key = member.Name;
                table.Set(key, ReadField(member.Value));
                if (!table.fields[key].IsWhole) table.Faults[key] = "This is no number.";
            }
            catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException or KeyNotFoundException)
            {
                table.Faults[key] = error.Message;
            }
        }
        return table;
    }

    /// <summary>The text of the record file: a JSON object of texts, each the JSON of one field, with nothing but ASCII in it.</summary>
    public byte[] Serialize()
    {
        var text = new StringBuilder("{");
        var inner = new StringBuilder();
        foreach (var (key, field) in fields)
        {
            inner.Clear().Append("{\"m_type\":").Append((int)field.Type).Append(",\"m_content\":");
            AppendQuoted(inner, field.Content, ascii: false);
            inner.Append(",\"m_enumType\":");
            AppendQuoted(inner, field.EnumType, ascii: false);
            inner.Append('}');

            if (text.Length > 1) text.Append(',');
            AppendQuoted(text, key, ascii: true);
            text.Append(':');
            AppendQuoted(text, inner.ToString(), ascii: true);
        }
        return Encoding.ASCII.GetBytes(text.Append('}').ToString());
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

    private static void AppendQuoted(StringBuilder into, string text, bool ascii)
    {
        into.Append('"');
        foreach (var sign in text)
        {
            switch (sign)
            {
                case '"': into.Append("\\\""); break;
                case '\\': into.Append("\\\\"); break;
                case '\b': into.Append("\\b"); break;
                case '\f': into.Append("\\f"); break;
                case '\n': into.Append("\\n"); break;
                case '\r': into.Append("\\r"); break;
                case '\t': into.Append("\\t"); break;
                case < ' ':
                case > '~' when ascii:
                    into.Append("\\u").Append(((int)sign).ToString("x4"));
                    break;
                default: into.Append(sign); break;
            }
        }
        into.Append('"');
    }
}
