using System.Collections;
using System.Globalization;
using System.Reflection;
using Game;

namespace ContentBuilder;

/// <summary>Finds names in a row that lead nowhere: whatever the game marks with a <see cref="NamesAttribute"/>, also within rewards and the like.</summary>
internal static class NameCheck
{
    /// <summary>What is wrong with them, or null.</summary>
    public static string? Mistake(object row)
    {
        var type = row.GetType();
        var columns = type.GetConstructors().SelectMany(static constructor => constructor.GetParameters()).ToLookup(static column => column.Name);
        foreach (var member in type.GetMembers(BindingFlags.Public | BindingFlags.Instance))
        {
            if (Read(member, row) is not { } held) continue;
            var marks = member.GetCustomAttributes<NamesAttribute>().Concat(columns[member.Name].SelectMany(static column => column.GetCustomAttributes<NamesAttribute>())).ToArray();
            foreach (var value in held is string or not IEnumerable ? new[] { held } : (IEnumerable)held)
                if (Mistake(value, marks) is { } mistake) return $"{member.Name}: {mistake}";
        }
        return null;
    }

    private static object? Read(MemberInfo member, object from) => member switch
    {
        PropertyInfo { PropertyType: var type } property when type != typeof(Type) && property.GetIndexParameters() is [] => property.GetValue(from),
        FieldInfo field => field.GetValue(from),
        _ => null
    };

    private static string? Mistake(object value, NamesAttribute[] marks)
    {
        // What is made of several names marks them itself.
        if (marks is []) return value is not string && value.GetType() is { IsClass: true } type && type.Assembly == typeof(NamesAttribute).Assembly ? Mistake(value) : null;
        var name = Convert.ToString(value, CultureInfo.InvariantCulture)!;
        return name is "" or "0" ? null : marks.Where(mark => !mark.IsThere(name)).Select(mark => $"there is no {mark.What} {name}").FirstOrDefault();
    }
}
