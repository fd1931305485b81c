using System.Reflection;

namespace Game;

/// <summary>
/// The columns of a table are the parameters of its row's record, and their types say what the cells hold: text, a number, a name of an
/// enumeration, Y or N; an array holds several, joined by "|". Any other type is made from the cell's text by its constructor.
/// A parameter with a default value is a column whose cells may be empty.
/// </summary>
public sealed class TableColumns
{
    private const string RowSuffix = "Row";

    private readonly ConstructorInfo constructor;
    private readonly ParameterInfo[] columns;

    public TableColumns(Type row)
    {
        Table = row.Name[..^RowSuffix.Length];
        constructor = row.GetConstructors().Single();
        columns = constructor.GetParameters();
        Names = [.. columns.Select(static column => column.Name!)];
    }

    /// <summary>The name of the table's file.</summary>
    public string Table { get; }

    public string[] Names { get; }

    /// <summary>The table's record, or null when the game knows no such table.</summary>
    public static Type? RowOf(string table) => typeof(TableColumns).Assembly.GetType($"{nameof(Game)}.{table}{RowSuffix}");

    /// <summary>Makes a row of its cells. A mistake is a <see cref="FormatException"/> that names the column.</summary>
    public object Read(string[] cells)
    {
        if (cells[0] == "") throw new FormatException($"{Names[0]} is empty");
        var values = new object?[columns.Length];
        for (var i = 0; i < values.Length; i++) values[i] = Read(columns[i], i < cells.Length ? cells[i] : "", cells[0]);
        return constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, values, null);
    }

    private static object? Read(ParameterInfo column, string cell, string id)
    {
        if (cell == "" && column.HasDefaultValue) return column.DefaultValue;
        try
        {
            return Read(column.ParameterType, cell);
        }
        catch (Exception mistake) when (mistake is FormatException or OverflowException)
        {
            throw new FormatException($"{column.Name} of {id}: \"{cell}\": {mistake.Message}", mistake);
        }
    }

    private static object? Read(Type type, string cell)
    {
        if (type.IsArray)
        {
            var parts = cell.Split('|');
            var values = Array.CreateInstance(type.GetElementType()!, parts.Length);
            for (var i = 0; i < parts.Length; i++) values.SetValue(Read(type.GetElementType()!, parts[i]), i);
            return values;
        }
        if (type == typeof(bool)) return cell switch { "Y" => true, "N" => false, _ => throw new FormatException("must be Y or N") };
        return Values.CanRead(type)
            ? Values.Read(type, cell)
            : Activator.CreateInstance(type, BindingFlags.DoNotWrapExceptions | BindingFlags.Public | BindingFlags.Instance, null, [cell], null);
    }
}
