/*
 * Gives the sunflower its two stages and turns its end into grass. Init sets level 1, so one hit
 * can go to LoseLayer, which changes the look, before End takes the piece off. End runs
 * SpreadGrass, which grows grass in the block of cells around the piece and has ShowSpread send an
 * effect to each of them.
 */
namespace Game;

/// <summary>A sunflower: the first hit opens it, with the second it goes and leaves yellow grass all around.</summary>
public sealed class SunflowerItem : ObstacleItem
{
    private const string Spread = "Scenes/Game/GridItems/GrassYItem/FX/fx_grassY_spread";
    private const float SpreadTime = 0.2f, SproutTime = 0.1f;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, ItemType.Sunflower);
        itemObj.SetLevel(1);
        InitSaveBoardData();
        ShowView("SunflowerItem/SunflowerItemObj");
        Anim?.ShowLevel(itemObj.Level);
    }

    public override bool IsCanExplodeWithSideExplode() => true;
    public override bool IsCanCross() => false;
    public override string GetBroughtGoal() => "GY";
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX($"{Root}SunflowerItem/FX/fx_sunflower_explode{ItemObj.Level}", 1.3f);
    public override void ShowTapAnim(bool isMain) => Tap(AudioKey.Common_tap_2, ItemObj.Level);
    public override string GetItemDataStr() => LevelText();
    public override void InitItemDataStr(string? dataStr) => TakeLevel(dataStr);

    protected override void LoseLayer(int level)
    {
        PlayExplodeFX(ExplodeType.Simple);
        AudioPlayManager.PlaySFX2D(AudioKey.FlowerOpen, $"{Dice.Range(1, 3)}");
        Anim?.ChangeAniByLevel(level);
    }

    protected override void End()
    {
        SpreadGrass();
        ShrinkAway();
        AudioPlayManager.PlaySFX2D(AudioKey.FlowerBreak, $"{Dice.Range(1, 3)}");
    }

    private void SpreadGrass()
    {
        var centre = ItemObj.Point;
        AudioPlayManager.PlaySFX2D(AudioKey.FlowerClear);
        // Covers three rows by three columns with the sunflower's own cell in the middle: from row
        // 4, column 4 it visits rows 3 to 5 and columns 3 to 5.
        for (var row = centre.Row - 1; row <= centre.Row + 1; row++)
        {
            for (var col = centre.Col - 1; col <= centre.Col + 1; col++)
            {
                var point = new Point(row, col);
                // At the border some of these points have no grid object, so the null test has to
                // come before IsCanGrow.
                if (GameManager.Instance.GetGridObj(point) is not { } grid || !grid.IsCanGrow()) continue;
                var delay = point == centre ? 0 : Dice.Range(0.1f, 0.19f);
                // With a delay of 0.15 the grass gets 0.25, while the effect arrives at 0.35, so
                // the sprouting overlaps the flight.
                grid.Grow(GridItemType.GrassY, delay + SproutTime);
                ShowSpread(GameManager.GetPositionByRowCol(point), delay);
            }
        }
        GameGoalManager.Instance.GetGoalObj(GoalType.GrassY)?.RefreshGoalCount(true);
    }

    private void ShowSpread(Vector2 end, float delay)
    {
        var effect = ItemObj.Effect(Spread, GameManager.Instance.FXParent, GetViewPosition());
        effect.Object.MoveLocalTo(end, SpreadTime).Delay(delay);
        // Counts the delay in, so the effect outlasts its 0.2 second flight by 0.8 seconds.
        SceneObjectPool.DestroyPoolObject(effect, delay + 1);
    }
}
