using System.Text.Json.Nodes;

namespace Game.Tests;

/// <summary>Lists and numbers kept as text, with all the odd ways in which they come.</summary>
public sealed class StoredValueTests : GameTest
{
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
        Assert.False(StaticFuns.IsValidEnumValue<RewardType>("99", ignoreCase: true));
        Assert.Null(StaticFuns.GetJsonDataDataByKey(JsonNode.Parse("[1]"), "data"));
    }

    [Theory]
    [InlineData("B", 2)]
    [InlineData("C", 1)]
    public void EachGroupHasItsOwnMoves(string group, float factor)
    {
        AdsService.UserAdType = group;
        AdsService.AdPosConfig.Value = """{"_id":"x","moveConfig":"ALL,1.5;B,2","posList":[{"ad_pos_id":7,"platform":"gp","max_num":"ALL,1;B,3"}]}""";
        AdsService.Instance.InitAdPosConfig();
        Assert.Equal(factor, AdsService.Instance.GetAdPosGameMoveValue());
        Assert.Equal(group == "B" ? 3 : 0, AdsService.Instance.GetMaxTimesPerDay(AdPosType.GameWin));
        Assert.Equal(0, AdsService.Instance.GetMaxTimesPerDay(AdPosType.Idle));
    }
}
