namespace Game;

/// <summary>A chest jumps onto the screen, opens at a tap, and is emptied by another.</summary>
public sealed class ChestShow(RewardManager manager, RewardFlights flights)
{
    private static readonly Vector2 ChestPlace = new(0, -1.5f);

    private RewardChest? chestView;

    private static HomeScene Home => HomeScene.Instance!;

    public bool IsShown => chestView is not null;

    /// <param name="from">A place of the world, such as that of the chest that was tapped.</param>
    /// <param name="duration">Seconds of the flight.</param>
    /// <param name="callBack">Called when the chest is empty and all has reached its place.</param>
    public void ShowChestFly(BoxReward reward, Vector2 from, float duration = 0.5f, Action? callBack = null) =>
        manager.TakeTurn(() => Fly(reward, from, duration), callBack);

    private void Fly(BoxReward reward, Vector2 from, float duration)
    {
        AudioPlayManager.PlaySFX2D(AudioKey.UI_chest_jump);
        chestView = manager.Take<RewardChest>("HomeUI/Reward/RewardChest/RewardChest", from);
        chestView.InitData(reward);
        var chest = chestView.Object;
        chest.LocalScale = new Vector2(0.35f);
        chest.ScaleTo(1, duration * 0.9f).Ease(Ease.InSine);
        RewardFlights.Jump(chest, ChestPlace, duration).OnComplete(Land);
    }

    private void Land()
    {
        manager.ShowFx("HomeUI/Reward/FX/fx_reward_land", ChestPlace + new Vector2(0, -1.5f));
        chestView!.SetPlayAni(RewardChest.AniIdle);
        Home.SetHomeMaskFade(0.8f, 0.2f, "txt_Tap_to_Open");
    }

    // Taps while it flies, opens or is being emptied mean nothing.
    public void TapChest()
    {
        var chest = chestView!;
        if (chest.CurrAni == RewardChest.AniIdle)
        {
            chest.SetPlayAni(RewardChest.AniOpen);
            Home.SetHomeMaskIsShow(true, "");
        }
        else if (chest.IsCanClaim)
        {
            chest.IsCanClaim = false;
            manager.Run(ClaimChest(chest));
        }
    }

    private Steps ClaimChest(RewardChest chest)
    {
        Home.SetHomeMaskIsShow(true, "");
        Home.SetHomeMaskFade(0, 0.5f);
        chest.CloseChest();
        Routine? last = null;
        foreach (var cell in chest.Cells)
        {
            cell.CleanFloatMove();
            last = manager.Run(flights.ShowGetReward(cell.Object, cell.RewardData));
            yield return Dice.Range(0.04f, 0.1f);
        }
        yield return Wait.For(manager.SetOff());
        if (last is not null) yield return Wait.For(last);
        yield return 0.5f;
        chestView = null;
        manager.EndTurn();
    }
}
