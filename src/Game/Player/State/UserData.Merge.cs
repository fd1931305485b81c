namespace Game;

/// <summary>Joins what is kept here with the server's record.</summary>
public sealed partial class UserData
{
    /// <summary>A reward that the server gave and still offers, as it doesn't know yet that the player has it.</summary>
    public string GetCompensation() => Player.Text("Compensation");
    public void SaveCompensation(string rewards) => Player.Save("Compensation", rewards);

    /// <summary>The player has played before, and what is kept here began without that.</summary>
    public bool GetIsProgressLost() => Player.Flag("ProgressLost");
    public void SaveIsProgressLost(bool isLost) => Player.Save("ProgressLost", isLost);

    /// <summary>The side that has come further wins. At the same level this one does, unless the server wants its record to be taken.</summary>
    public void RefreshUserData(UserInfo userInfo)
    {
        if (userInfo.UID != GetUserID()) return;
        var service = UserService.Instance!;
        if (userInfo.Level < GetSelectLevel()) service.UpUserInfo(null, null, false);
        else if (userInfo.Level > GetSelectLevel() || userInfo.IsRefreshUser)
        {
            UseUpPetTries();
            TakeRecord(userInfo);
            service.UpdateRefreshFalse();
            if (ApplicationManager.SceneName != ApplicationManager.StartScene) GameEntry.Restart();
        }
    }

    /// <summary>Puts the server's values in the place of those here. Memberships only get longer.</summary>
    public void TakeRecord(UserInfo userInfo)
    {
        if (userInfo.Name != "") SetUserName(userInfo.Name);
        SetSelectLevel(userInfo.Level);
        SetSelectStageLevel(Math.Max(1, userInfo.Stagelevel));
        if (userInfo.DisplayHead != "") SetUserHead(userInfo.DisplayHead);
        if (userInfo.HeadFrame != "") SetUserHeadFrame(userInfo.HeadFrame);
        SetUserRegion(userInfo.Region);
        SetCoin(userInfo.Coin);
        SetStar(userInfo.Stars);
        SaveWinningStreakNum(userInfo.WinningStreakNum);
        SaveSuperLBTotalWinCount(userInfo.SuperLBTotalWinCount);
        SaveCurrLongestWinStreaks(userInfo.CurrLongestWinStreaks);
        SaveTotalLevelWin(userInfo.TotalLevelWin);
        SaveFirstTryWins(userInfo.FirstTryWins);
        SaveLongestWinStreaks(userInfo.LongestWinStreaks);
        SaveHelpsCount(userInfo.HelpsCount);
        SaveHelpsReceived(userInfo.HelpsReceived);
        SaveWheatCupTop3(userInfo.WheatCupTop3);
        SaveOrdersCompleted(userInfo.OrdersCompleted);
        SaveGuestCompleted(userInfo.GuestCompleted);
        SavePetSearchWinTimes(userInfo.PetSearchWinTimes);
        SavePetDefenseWinTimes(userInfo.PetDefenseWinTimes);
        SetTownPassEndtime(Math.Max(GetFarmPassEndtime(), userInfo.FarmPassEndTime));
        SetFarmVIPEndtime(Math.Max(GetFarmVIPEndtime(), userInfo.FarmVIPEndTime));
        SetPetVIPEndtime(Math.Max(GetPetVIPEndtime(), userInfo.PetVIPEndTime));
        userInfo.PropData?.InitRemoteData();
        userInfo.FarmData?.InitRemoteData();
        userInfo.PetData?.InitRemoteData();
    }

    // Otherwise whoever deletes the game here would get the day's tries again.
    private void UseUpPetTries()
    {
        var isMember = GetPetVIPEndtime() > TimeServices.Instance.GetTimeStampSeconds();
        SavePetRevengeTimesToday(isMember ? GetPetRevengeMaxCountVIP() : GetPetRevengeMaxCountNormal());
        SavePetWrestRefreshTimes(isMember ? GetPetNextOneMaxTimesVIP() : GetPetNextOneMaxTimesNormal());
        SavePetFireCurrTimes(isMember ? GetPetFireMaxTimesVIP() : GetPetFireMaxTimesNormal());
        SavePetEggCurrCount(0);
    }
}
