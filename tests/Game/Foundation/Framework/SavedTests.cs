/*
 * Checks saved values declared as static fields: how they are kept in records, sent to a server as
 * JSON and merged when they come back. The fields cover several types and rules, and SavedValues
 * finds them once the constructor has declared this class. Writing gathers the travelling values
 * into one object; reading gives back an action that applies them.
 */
using System.Reflection;
using System.Text.Json.Nodes;

namespace Game.Tests;

public sealed class SavedTests : GameTest
{
    /// <summary>
    /// `Wire` is the path in the sent JSON, with a dot for each level down, and `Setting` the path
    /// in the settings.
    /// </summary>
    private static readonly Saved<int> Number = new("Test", "Number", 7) { Wire = "Number", Merge = Merge.AtLeast(1), Setting = "inner.number" };
    private static readonly Saved<float> Part = new("Test", "Part", 0.5f) { Wire = "Inner.Part" };
    private static readonly Saved<bool> Flag = new("Test", "Flag") { Wire = "Inner.Flag" };
    private static readonly Saved<string> Line = new("Test", "Line") { Wire = "Line", Merge = Merge.UnlessEmpty };
    private static readonly Saved<Language> Choice = new("Test", "Choice", Language.Chinese) { Wire = "Choice" };
    /// <summary>
    /// One value per enum member, saved under the prefix and the member's name, as in
    /// "Each_Booster2". Members outside `Travelling` stay at home.
    /// </summary>
    private static readonly SavedEach<BoosterType, int> Each = new("Test", "Each_") { Wire = "Inner.", Merge = Merge.Latest, Travelling = [BoosterType.Booster2] };

    public SavedTests() => SavedValues.Declare(typeof(SavedTests));

    [Fact]
    public void ValuesOfEachKindAreKept()
    {
        Assert.Equal((7, 0.5f, false, "", Language.Chinese, 0), (Number.Value, Part.Value, Flag.Value, Line.Value, Choice.Value, Each[BoosterType.Booster2].Value));
        Number.Value += 5;
        Part.Value *= 3;
        Flag.Value = true;
        Line.Value = "\"é\"";
        Choice.Value = Language.English;
        Each[BoosterType.Booster2].Value++;
        Robot.Run(0.1f);
        RecordManager.CleanCache();
        Assert.Equal((12, 1.5f, true, "\"é\"", Language.English), (Number.Value, Part.Value, Flag.Value, Line.Value, Choice.Value));
        Assert.Equal((1, 0), (Each[BoosterType.Booster2].Value, Each[BoosterType.Booster1].Value));
        Assert.Equal(1, RecordManager.GetIntRecord("Test", "Each_Booster2", 0));
    }

    [Fact]
    public void WhatTravelsComesBackByTheRulesOfEachValue()
    {
        (Number.Value, Flag.Value, Line.Value, Each[BoosterType.Booster2].Value) = (3, true, "here", 4);
        var sent = SavedValues.WriteRecord();
        // Part is missing because it was not set, and Booster1 because it does not travel.
        Assert.Equal("""{"Flag":true,"Booster2":4}""", sent["Inner"]!.ToJsonString());

        Take("""{"Number":-9,"Line":"","Choice":"English","Inner":{"Part":0.25,"Flag":null,"Booster2":2,"Booster1":6}}""");
        // -9 is raised to the minimum 1, the empty Line and the null Flag change nothing, Booster2
        // keeps 4 against 2, and Booster1 is ignored.
        Assert.Equal((1, "here", Language.English, 0.25f, true), (Number.Value, Line.Value, Choice.Value, Part.Value, Flag.Value));
        Assert.Equal((4, 0), (Each[BoosterType.Booster2].Value, Each[BoosterType.Booster1].Value));
        Take(sent.ToJsonString());
        // The sent record has no Part, so the 0.25 taken before stays.
        Assert.Equal((3, 0.25f), (Number.Value, Part.Value));

        Assert.Throws<FormatException>(static () => Take("""{"Line":"new","Inner":{"Flag":"perhaps"}}"""));
        // The unreadable Flag stops the whole record: Line, though valid, is not taken over.
        Assert.Equal("here", Line.Value);
        SavedValues.ReadSettings(JsonNode.Parse("""{"inner":{"number":-9}}""")!.AsObject())();
        // Settings bypass the merge rule, so -9 stays below the minimum of 1.
        Assert.Equal(-9, Number.Value);

        static void Take(string record) => SavedValues.ReadRecord(JsonNode.Parse(record)!.AsObject())();
    }

    [Fact]
    public void NoValueThatTravelsIsLeftAtHome()
    {
        // Looks through the static fields of the game's assembly, so a travelling value whose
        // class was not declared fails here by name.
        foreach (var type in typeof(Wallet).Assembly.GetTypes())
            foreach (var field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic).Where(static field => typeof(ISaved).IsAssignableFrom(field.FieldType)))
                Assert.True(!((ISaved)field.GetValue(null)!).Travels || SavedValues.All.Contains(field.GetValue(null)), $"{type.Name}.{field.Name} is not declared");
    }
}
