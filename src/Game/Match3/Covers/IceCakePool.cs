namespace Game;

/// <summary>The sign on a curtain: counts the pieces of its colour that the player collects, and opens the curtain when there are enough.</summary>
public sealed class IceCakePool : GoalCounter
{
    private const string Effects = "IceCakeItem/FX/";
    private const float OpenTime = 0.6f, CollectTime = 0.4f;

    /// <summary>In units of the board. The cords end behind the upper edge of the sign.</summary>
    private const float RodHeight = 0.46f, HemHeight = 0.2f, CordEnd = 0.6f;

    public SpriteRenderer Rod = null!, Hem = null!, LeftCord = null!, RightCord = null!, Plate = null!;
    public SceneObject Swing = null!, Sign = null!;
    public PoppingNumber TxtCount = null!;

    private TopItemObj[] covers = [];

    /// <param name="covers">The cells of the curtain, the lower left one first and the upper right one last.</param>
    public void InitData(TopItemObj[] covers)
    {
        this.covers = covers;
        var (first, last) = (covers[0], covers[^1]);
        (Group, Count) = (first.Group, first.Count);
        GoalType = Enum.Parse<GoalType>($"{(MatchType)(first.Level + 1)}");
        Plate.Sprite = Sprites.Find("lianzi_pai_" + ((IceCakeItem)first.TopItem!).Colour);
        TxtCount.Number = Count;
        Object.LocalPosition = (first.Object.LocalPosition + last.Object.LocalPosition) / 2;
        Stretch(last.Object.LocalPosition - first.Object.LocalPosition + new Vector2(DataManage.GridVectorSize));
    }

    public override void RefreshCount(int count, bool isInit, bool isFlyLeft)
    {
        if (count == Count) return;
        Count = count;
        TxtCount.Number = count;
        PoolPlayAni(isFlyLeft ? "shake_l" : "shake_r");
        TopManager.ShowFX(Effects + "fx_icecake_collect_cell", Object.LocalPosition, CollectTime);
        AudioPlayManager.PlaySFX2D(AudioKey.IceCakeCollect);
    }

    public override void CleanPool() => GameManager.Instance.Run(ShowExplodeFX());

    public void PoolPlayAni(string name)
    {
        if (Count > 0) Get<Animator>()!.Play(name);
    }

    private Steps ShowExplodeFX()
    {
        Get<Animator>()!.Play("accomplish");
        AudioPlayManager.PlaySFX2D(AudioKey.Curtain_dinglingling);
        TopManager.ShowFX(Effects + "fx_icecake_collect_ok", Object.LocalPosition, OpenTime + 0.5f);
        yield return OpenTime;
        AudioPlayManager.PlaySFX2D(AudioKey.Bomb_break);
        foreach (var cover in covers) cover.TryExplode(ExplodeType.IceCake);
        Object.Destroy();
    }

    private void Stretch(Vector2 size)
    {
        // The board of a monster fight stands on its head.
        if (LevelDataManage.Instance.CheckIsPVE()) Object.LocalScale = new Vector2(1, -1);
        size = Vector2.Abs(size);
        var top = size.Y / 2;
        Rod.Size = new Vector2(size.X + 0.2f, RodHeight);
        Rod.Object.LocalPosition = new Vector2(0, top - 0.18f);
        Hem.Size = new Vector2(size.X, HemHeight);
        Hem.Object.LocalPosition = new Vector2(0, -top + 0.1f);
        Swing.LocalPosition = new Vector2(0, top - 0.1f);
        Sign.LocalPosition = new Vector2(0, 0.1f - top);
        foreach (var cord in (ReadOnlySpan<SpriteRenderer>)[LeftCord, RightCord])
        {
            cord.Size = new Vector2(0.12f, top - CordEnd);
            cord.Object.LocalPosition = cord.Object.LocalPosition with { Y = -cord.Size.Value.Y / 2 };
        }
    }
}
