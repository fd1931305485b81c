using System.Reflection;
using System.Xml.Linq;

namespace Game.Tests;

public sealed class EveryTemplateTests : GameTest
{
    /// <summary>A unit of the world is 100 pixels of a window, and some effects are a little larger.</summary>
    private const float LargestScale = 1000;

    private readonly NullabilityInfoContext nullability = new();

    /// <summary>A handler or part of a wrong name would only be met by the player who gets there.</summary>
    [Fact]
    public void EachCanBeMadeWithAllParts()
    {
        var files = Directory.GetFiles(Path.Combine(Resources.FindFolder(), "templates"), "*.xml", SearchOption.AllDirectories);
        // What others put in needs what is around it there, and is made with them.
        var inner = files.SelectMany(static file => XDocument.Load(file).Descendants("template")).Select(static template => (string?)template.Attribute("path")).ToHashSet();
        // One in a shared template shows in everything that is made with it.
        string[] mistakes = [.. Templates.AllPaths().Where(path => !inner.Contains(path)).SelectMany(Mistakes).Distinct()];
        Assert.True(mistakes is [], string.Join('\n', mistakes));
    }

    private IEnumerable<string> Mistakes(string path)
    {
        List<Component> components = [];
        try
        {
            Templates.Create(path, active: false)!.CollectInChildren(components, hiddenToo: true);
        }
        catch (ContentException mistake)
        {
            return [mistake.Message];
        }
        return
        [
            .. from component in components
               from part in component.GetType().GetFields()
               where part.GetValue(component) is null && nullability.Create(part).ReadState == NullabilityState.NotNull
               select component.Object.Mistake($"{component.GetType().Name} has no part \"{part.Name}\"").Message,
            .. from effect in components.OfType<Particles>()
               where Math.Abs(effect.Object.World.M11) > LargestScale
               select effect.Object.Mistake("would fill the screen: its units are made pixels twice").Message
        ];
    }
}
