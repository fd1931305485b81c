/*
 * Puts a TestChannel in place of the platform and checks what the game tells it and what it makes
 * of the answers. Each test calls Start first and sets Channel.Current afterwards, then triggers
 * purchases, wins, vibrations or ads and reads what the channel recorded. For friends, data flows
 * the other way: the channel's list is matched with the answer of a FakeServer to form the
 * ranking.
 */
using System.Text.Json.Nodes;

namespace Game.Tests;

/// <summary>A platform that wants to know hears of coins, purchases and new players, and brings the player's friends.</summary>
public sealed class ChannelTests : GameTest
{
    [Fact]
    public void ReportsReachThePlatform()
    {
        Start(ApplicationManager.HomeScene);
        var channel = new TestChannel();
        Channel.Current = channel;
        Robot.Run(1);
        PurchaseManager.Instance!.StartPurchase("Coin1000");
        // The payment arrives some time after the click, and the coins it brings are needed to pay
        // the 300 below.
        Robot.RunUntil(static () => Wallet.Coin.Value > 0, "the payment");
        Assert.True(Wallet.PayByCoin(300, "add_life", isSound: false));
        Assert.Equal(["Purchase_Click Coin1000 0", "Purchase_Success Coin1000 2", "SpendVirtualCurrency add_life 300"], channel.Counted);

        foreach (var level in (int[])[4, 5])
        {
            Progress.SelectLevel.Value = level;
            LevelResult.Begin();
            LevelResult.Win(new LevelWin(0, 0));
        }
        // Two wins, on levels 4 and 5, must lead to a single report. In this raw string double
        // braces insert a value, while single ones belong to the JSON.
        Assert.Equal($$"""{"type":6,"gameZoneId":"1","gameRoleId":"{{LoginService.UserID.Value}}","gameRoleName":"{{Profile.UserName.Value}}","gameRoleLevel":5}""", Assert.Single(channel.Reports));
    }

    [Fact]
    public void TheDeviceTremblesOnceOrInARow()
    {
        Start(ApplicationManager.HomeScene);
        var channel = new TestChannel();
        Channel.Current = channel;
        Robot.Run(0.1f);
        Assert.Equal(1, channel.Opened);
        VibrationService.Instance.PlayVibration(VibrationType.Reward);
        ServicesManager.Instance!.Run(VibrationService.Instance.SetBooster4Loop());
        // The loop must stay silent for 1.7 seconds and then give its four short pulses within the
        // next half second.
        Robot.Run(1.7f);
        Assert.Equal(["Reward"], channel.Felt);
        Robot.Run(0.5f);
        Assert.Equal(["Reward", "0.02", "0.02", "0.02", "0.02"], channel.Felt);
    }

    [Fact]
    public void WhatOnlyOtherPlatformsHaveIsCountedThere()
    {
        Start(ApplicationManager.HomeScene);
        var channel = new TestChannel();
        Channel.Current = channel;
        EventService.Instance.NotificationEnterGame();
        EventService.Instance.LoginPlatform();
        EventService.Instance.LogoutPlatform();
        Assert.Equal(["NotificationEnterGame  1", "LoginPlatform  1", "LogoutPlatform  1"], channel.Counted);

        // Places are counted separately: Idle is shown twice and gives 2, while GameWin is never
        // shown and stays at 0.
        foreach (var place in (AdPosType[])[AdPosType.ShopFreeCoin, AdPosType.Idle, AdPosType.Idle]) AdsService.Instance.ShowAdPosVideo(place, null);
        Assert.Equal((1, 2, 0), (AdsService.GetAdPosTodayShowTimes(AdPosType.ShopFreeCoin), AdsService.GetAdPosTodayShowTimes(AdPosType.Idle), AdsService.GetAdPosTodayShowTimes(AdPosType.GameWin)));
    }

    [Fact]
    public void FriendsWhoPlayAreKnownByTheirNetworkAndRankedByLevel()
    {
        var server = new FakeServer();
        server.Answers["rankings/get_friends"] = static _ => """
            {"code":0,"data":{"data":[{"UID":"a","Name":"Player1","Level":7,"FBID":"1"},{"UID":"b","Name":"Player2","Level":30,"FBID":"2"},{"UID":"c","Level":99,"FBID":"3"}]}}
            """;
        Start(server);
        Channel.Current = new TestChannel
        {
            Friends = """{"data":[{"id":"1","name":"Fern","picture":{"data":{"url":"https://pictures.example/1"}}},{"id":"2","name":"Otto"},{"id":"4"}]}"""
        };
        Robot.RunUntil(static () => FriendsService.Instance.IsFriendsServiceInitEnd, "the ranking");
        // Just the ids known to both sides, 1 and 2, remain; 3 would lead with level 99 but is no
        // friend. Names come from the network, the higher level stands first, and a missing
        // picture becomes an empty text.
        Assert.Equal([("Otto", 30, ""), ("Fern", 7, "https://pictures.example/1")], FriendsService.Instance.Ranking.Select(static friend => (friend.Name, friend.Level, friend.DisplayHead)));
        // Id 4 has no name and isn't sent to the server. Otto lacks a picture too but is sent, so
        // the picture isn't what decides.
        Assert.Equal(["1", "2"], server.Calls.Last(static call => call.Function == "rankings/get_friends").Message["friends"]!.AsArray().Select(static id => (string)id!));
    }

    /// <summary>
    /// An empty answer, a number in place of the list and a number in place of a friend must each
    /// give an empty list without an exception.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("""{"data":5}""")]
    [InlineData("""{"data":[7]}""")]
    public void ANetworkThatTalksNonsenseHasNoFriends(string answer)
    {
        Start(ApplicationManager.HomeScene);
        Channel.Current = new TestChannel { Friends = answer };
        FriendsService.Instance.GetFBFriendInGame();
        Assert.Empty(FriendsService.Instance.FriendList);
        TakeTrouble();
    }
}
