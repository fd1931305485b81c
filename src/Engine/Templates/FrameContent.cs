using System.Text.RegularExpressions;

namespace Engine;

/// <summary>What a template gives a frame: settings for its {words}, elements for its slots.</summary>
internal sealed partial class FrameContent(TemplateNode source)
{
    private readonly HashSet<string> taken = ["path"];
    private readonly List<TemplateNode> left = [.. source.Children];

    /// <summary>Puts settings in the place of the {words} of a value. Null when one isn't given: the frame does without that value.</summary>
    public string? Complete(string value)
    {
        var isComplete = true;
        var text = Word().Replace(value, match =>
        {
            var name = match.Groups[1].Value;
            taken.Add(name);
            isComplete &= source[name] is not null;
            return source[name] ?? "";
        });
        return isComplete ? text : null;
    }

    /// <summary>The elements for a slot, or null when there are none and the frame shows its own.</summary>
    public List<TemplateNode>? Take(string? slot)
    {
        var wanted = left.FindAll(node => node["slot"] == slot);
        left.RemoveAll(wanted.Contains);
        foreach (var node in wanted) node.Settings.RemoveAll(static setting => setting.Name == "slot");
        return wanted.Count > 0 ? wanted : null;
    }

    /// <summary>All other settings are for the top of the frame.</summary>
    public void GiveRest(TemplateNode top)
    {
        if (left is [var lost, ..]) throw lost.Mistake($"{source["path"]} has no slot \"{lost["slot"]}\"");
        foreach (var (key, value) in source.Settings)
            if (!taken.Contains(key)) top.Set(key, value);
    }

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Word();
}
