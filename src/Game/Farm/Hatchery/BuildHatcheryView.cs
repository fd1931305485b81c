namespace Game;

/// <summary>The hatchery on the map. A tap brings a pet that has hatched to the others.</summary>
public sealed class BuildHatcheryView : BuildProduceView
{
    protected override void OpenWindow() => UIManager.OpenUIWindow<HatcheryWindow>();

    protected override void Take(UserBuildingObj building, IReadOnlyList<BuildingGoodObj> harvests)
    {
        var hatched = harvests[0];
        if (!Hatchery.Pets.HaveRoom)
        {
            UIManager.ShowTipsFloat("txt_pets_no_site");
            HomeSceneBottom.Instance!.ChangeHomePage(HomeSceneBottom.PetsPage, init: false);
            return;
        }
        ShowGetGoodAni();
        building.ReduceGoodObj(hatched);
        RewardManager.ShowGetSimpleReward(new RewardCellData(Enum.Parse<RewardType>(hatched.GoodID), hatched.PetLv));
        RefreshState();
    }
}
