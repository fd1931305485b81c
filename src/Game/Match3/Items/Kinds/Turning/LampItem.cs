/*
 * Holds level 1 while the lamp is off and 0 while it is lit. LayerLost lights it and notes in
 * isHit whether a move was under way; NextMove reads that flag to decide if the lamp goes out,
 * then clears it.
 */
namespace Game;

/// <summary>A lamp: one hit lights it, the next collects it. It goes out again when a move passes without a hit.</summary>
public sealed class LampItem : ObstacleItem
{
    private bool isHit;

    private LampAni? Lamp => Anim as LampAni;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, ItemType.Lamp);
        ShowView("LampItem/LampItemObj");
        itemObj.SetLevel(1);
        ShowState();
        InitSaveBoardData();
    }

    public override bool IsCanExplodeWithSideExplode() => true;
    public override bool IsCanCross() => false;
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX(Root + "LampItem/FX/fx_lamp_explode", 1.5f);
    public override string GetItemDataStr() => LevelText();

    public override void TakeOver(Item gone)
    {
        base.TakeOver(gone);
        // Without the flag, a lamp lit in this move would go out at the coming NextMove.
        isHit = ((LampItem)gone).isHit;
    }

    public override void NextMove()
    {
        // A lamp lit during a move has isHit true and stays at 0; at the following NextMove the
        // flag is false and the level returns to 1.
        if (ItemObj.Level == 0 && !isHit) Lamp?.ChangeState(ItemObj.SetLevel(1));
        isHit = false;
    }

    /// <summary>
    /// Null from the base stays null; otherwise a lit lamp gives 1 and an unlit one 0.
    /// </summary>
    public override int? GetPlaneHits(GoalObj goal) => base.GetPlaneHits(goal) is null ? null : ItemObj.Level == 0 ? 1 : 0;

    protected override void ShowState() => Lamp?.InitState(ItemObj.Level);

    protected override void LayerLost(int level)
    {
        Lamp?.ChangeState(level);
        isHit = GameStateManager.Instance.IsMoveStart;
        AudioPlayManager.PlaySFX2D(AudioKey.Lamp_up);
    }

    protected override void End()
    {
        PlayExplodeFX(ExplodeType.Simple);
        Report();
        AudioPlayManager.PlaySFX2D(AudioKey.Lamp_collect);
        ItemObj.ExplodeEnd(0, true);
    }
}
