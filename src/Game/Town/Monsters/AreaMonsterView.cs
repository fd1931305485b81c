namespace Game;

/// <summary>A monster that hops about in an area that isn't open yet.</summary>
public sealed class AreaMonsterView : AnimalRectView
{
    /// <summary>Room to hop about, in units.</summary>
    private static readonly Vector2 Room = new(3, 1.6f);

    private AreaMonsterRow row = null!;

    /// <summary>Puts its monsters into a locked area.</summary>
    public static void AddTo(AreaGroup area)
    {
        foreach (var row in AreaMonsterRow.Rows.Where(row => row.Area == area.AreaID))
        {
            var monster = Templates.Create(row.Figure, area.Lair ?? area.Object)!.Get<AreaMonsterView>()!;
            (monster.row, monster.Speed, monster.RectMove) = (row, row.Speed / 100f, Room);
        }
    }

    public void OnTapSelf()
    {
        Audio.Play("UI/button_click");
        Talk(row.UnlockTalks, null);
    }

    /// <summary>Says goodbye, leaves, and what it had taken flies to the player, who has it already.</summary>
    public Steps Leave()
    {
        var isHeard = row.DeathTalks is null;
        Talk(row.DeathTalks, () => isHeard = true);
        yield return Wait.Until(() => isHeard);
        StopRoutines();
        Audio.Play("Map/map_monster_death");
        Object.GetInParents<GameMapManager>()!.ShowFx("Map/Fx/fx_scene_clean", Object.Position);
        yield return Wait.For(Object.ScaleTo(0, 0.3f).Ease(Ease.InBack));
        Object.Destroy();
        RewardManager.Instance?.OnlyShowGetRewardAni(row.Rewards.RewardList);
    }

    private void Talk(string[]? talks, Action? callBack)
    {
        if (talks is not null) UIManager.OpenUIWindow<AnimalTalkWindow>()?.InitData(row.ID, Texts.Get(Dice.Pick(talks)), callBack);
    }
}
