/*
 * Pins down how the StaticFuns helpers treat odd text, lists, JSON and random draws, and how
 * AdsService reads its group settings. The helpers are called directly without starting a scene,
 * while the last test stores its settings before asking AdsService to read them.
 */
using System.Text.Json.Nodes;
using SkiaSharp;

namespace Game.Tests;

/// <summary>Lists and numbers kept as text, with all the odd ways in which they come.</summary>
public sealed class StoredValueTests : GameTest
{
    /// <summary>
    /// 99999999999 exceeds the int range, so the int is 0 while the long keeps it. 1.5 is not cut
    /// down to 1 for whole numbers, and a thousands separator makes all three 0.
    /// </summary>
    [Theory]
    [InlineData(" 42 ", 42, 42, 42)]
    [InlineData("99999999999", 0, 99999999999, 99999999999f)]
    [InlineData("1.5", 0, 0, 1.5f)]
    [InlineData("4,200", 0, 0, 0)]
    [InlineData(null, 0, 0, 0)]
    public void WhatIsNoNumberIsZero(string? text, int whole, long large, float number) =>
        Assert.Equal((whole, large, number), (StaticFuns.StrToInt(text), StaticFuns.StrToLong(text), StaticFuns.StrToFloat(text)));

    [Fact]
    public void ItemsOfListsAreFoundWhole()
    {
        Assert.False(StaticFuns.CheckIdByStr("7", "17,27"));
        Assert.True(StaticFuns.CheckIdByStr("7", "1,7"));
        // Enum parsing in .NET accepts any number in range, so 99 is refused only if the value is
        // also checked against the defined members.
        Assert.False(StaticFuns.IsValidEnumValue<RewardType>("99", ignoreCase: true));
        Assert.Null(StaticFuns.GetJsonDataDataByKey(JsonNode.Parse("[1]"), "data"));
    }

    [Fact]
    public void ListsMembersAndLotsAreWhatTheyAreAskedFor()
    {
        // Empty pieces are skipped, but a piece that is not a number throws.
        Assert.Equal([3, 7], StaticFuns.ChangeStrToListInt("3,,7,"));
        Assert.Throws<FormatException>(static () => StaticFuns.ChangeStrToListInt("3,x"));

        var answer = JsonNode.Parse("""{"none":null}""");
        // A key whose value is null still counts as present; an array or missing data has no keys.
        Assert.Equal((true, false, false, false), (Has(answer, "none"), Has(answer, "data"), Has(JsonNode.Parse("[1]"), "none"), Has(null, "none")));

        Assert.Equal((null, null, "only"), (StaticFuns.GetRandomStr(null), StaticFuns.GetRandomStr([]), StaticFuns.GetRandomStr(["only"])));
        var (numbers, both) = (Draw(isMinus: false), Draw(isMinus: true));
        Assert.InRange(numbers.Min(), 0, 0.5f);
        // If draws are even, 200 of them miss this lowest eighth of -2 to 2 with a chance of
        // 0.875^200, about 3 in a trillion.
        Assert.InRange(both.Min(), -2, -1.5f);
        Assert.All([numbers.Max(), both.Max()], static most => Assert.InRange(most, 1.5f, 2));

        // The first vector is the centre: 2 ± 3 gives -1 and 5, 4 ± 1 gives 3 and 5.
        Assert.Equal(new SKRect(-1, 3, 5, 5), StaticFuns.GetRectByVecSize(new Vector2(2, 4), new Vector2(6, 2)));

        static bool Has(JsonNode? data, string key) => StaticFuns.CheckJsonDataHasKey(data, key);
        static float[] Draw(bool isMinus) => [.. Enumerable.Range(0, 200).Select(_ => StaticFuns.GetRandomNum(2, isMinus))];
    }

    [Theory]
    [InlineData("B", 2)]
    [InlineData("C", 1)]
    public void EachGroupHasItsOwnMoves(string group, float factor)
    {
        AdsService.UserAdType = group;
        AdsService.AdPosConfig.Value = """{"_id":"x","moveConfig":"ALL,1.5;B,2","posList":[{"ad_pos_id":7,"platform":"gp","max_num":"ALL,1;B,3"}]}""";
        AdsService.Instance.InitAdPosConfig();
        // Group C is not listed and gets the neutral 1 and 0, not the values under ALL.
        Assert.Equal(factor, AdsService.Instance.GetAdPosGameMoveValue());
        Assert.Equal(group == "B" ? 3 : 0, AdsService.Instance.GetMaxTimesPerDay(AdPosType.GameWin));
        Assert.Equal(0, AdsService.Instance.GetMaxTimesPerDay(AdPosType.Idle));
    }
}
