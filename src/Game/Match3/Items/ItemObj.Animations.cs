namespace Game;

/// <summary>What a piece shows in its place.</summary>
public sealed partial class ItemObj
{
    /// <summary>How bright the piece below the finger glows.</summary>
    private const float TouchedLight = 0.2f;

    private const float HintLight = 0.9f;

    /// <summary>How white a piece stays that a light ball holds: its colour has to be seen.</summary>
    private const float HeldLight = 0.4f;

    private const string Lightning = "Scenes/Game/Items/SpecialItems/LightballItem/FX/fx_special_lightball_lightning";
    private const string HintLines = "Scenes/Game/GameFX/SwapClew/SwapClewObj";

    /// <summary>Seconds of one push towards the wanted cell, and of the rest after each four.</summary>
    private const float NudgeTime = 0.25f, NudgeRest = 0.5f;

    private const float Jitter = 0.03f;

    private Sequence? clewMoveSequence;
    private Sequence? clewAniSequence;
    private Sequence? pulse;
    private PoolObject? lightballFX;
    private PoolObject? swapLineObj;
    private bool isSelected;

    /// <summary>The finger rests on the piece.</summary>
    public void SelectItemAni(bool isSelect)
    {
        if (isSelected == isSelect || GetItemType() != ItemType.Match || itemBrightImg.Sprite is null) return;
        isSelected = isSelect;
        End(ref clewAniSequence);
        itemBrightImg.Alpha = isSelect ? TouchedLight : 0;
    }

    /// <summary>Points out a move.</summary>
    /// <param name="lines">Sides of the cell at which the shape ends: "Top", "Bottom", "Left", "Right".</param>
    /// <param name="endVec">Whither the piece wants to go.</param>
    public void PlayItemHintAni(List<string> lines, bool isBright, Vector2 endVec, Action? callBack = null)
    {
        CleanItemHintAni();
        ShowSwapClewLine(lines);
        if (isBright) PlayItemBrightAni();
        if (endVec != Vector2.Zero) PlayItemSwapHint(endVec, callBack);
    }

    public void ShowSwapClewLine(List<string> lines)
    {
        if (lines.Count == 0) return;
        swapLineObj = Effect(HintLines, GameManager.Instance.swapClewObjParent, GameManager.GetPositionByRowCol(point));
        swapLineObj.Get<MatchItemSwapClewLine>()!.InitLineData(lines);
    }

    /// <summary>Glows for a second, three times.</summary>
    public void PlayItemBrightAni()
    {
        clewAniSequence = new Sequence(itemBrightImg);
        for (var start = 0f; start <= 3; start += 1.5f)
            clewAniSequence
                .Insert(start, itemBrightImg.FadeTo(HintLight, 0.2f))
                .Insert(start + 1, itemBrightImg.FadeTo(0, 0.2f));
    }

    /// <summary>Pushes towards the wanted cell, two times in a row, and that three times.</summary>
    public void PlayItemSwapHint(Vector2 endVec, Action? callBack)
    {
        clewMoveSequence = new Sequence(aniParent);
        for (var i = 0; i < 12; i++)
        {
            if (i is 4 or 8) clewMoveSequence.Interval(NudgeRest);
            clewMoveSequence.Append(aniParent.MoveLocalTo(i % 2 == 0 ? endVec : Vector2.Zero, NudgeTime));
        }
        if (callBack is not null) clewMoveSequence.OnComplete(callBack);
    }

    public void CleanItemHintAni()
    {
        if (clewMoveSequence is not null) aniParent.LocalPosition = Vector2.Zero;
        End(ref clewMoveSequence);
        if (clewAniSequence is not null) itemBrightImg.Alpha = 0;
        End(ref clewAniSequence);
        GiveBack(ref swapLineObj);
    }

    /// <summary>A light ball has the piece: it shines, trembles and sparks.</summary>
    public void PlayLightballLockAni()
    {
        if (GetItemType() == ItemType.Match)
        {
            itemShineImg.Alpha = 1;
            itemShineImg.FadeTo(HeldLight, 0.3f);
        }
        GiveBack(ref lightballFX);
        lightballFX = Effect(Lightning, aniParent, Vector2.Zero);
        Pulse();
        SetRandomMove(Jitter);
    }

    /// <summary>Trembles until the piece's animations are stopped.</summary>
    public void SetRandomMove(float num)
    {
        var to = new Vector2(Dice.Range(0, num) - Dice.Range(0, num), Dice.Range(0, num) - Dice.Range(0, num));
        aniParent.MoveLocalTo(to, Dice.Range(0, 0.05f)).OnComplete(() => SetRandomMove(num));
    }

    public void CleanLightballLockAni()
    {
        Tween.Kill(itemShineImg);
        itemShineImg.Alpha = 0;
        End(ref pulse);
    }

    public void CleanFlyLockAni() => End(ref pulse);

    public void SpecialItemCreateAni() => Appear(new Vector2(0.3f, 0.4f), 0.3f);

    public void SetImageIsHide(bool isHide) => aniParent.LocalScale = isHide ? Vector2.Zero : Vector2.One;

    /// <summary>Ends whatever the piece was showing; it rests in its place then.</summary>
    public void CleanAllAnimations()
    {
        CleanLightballLockAni();
        CleanItemHintAni();
        SelectItemAni(false);
        isLigthballLock = false;
        Tween.Kill(itemImg);
        itemImg.Alpha = 1;
        Tween.Kill(Object);
        Settle();
        GiveBack(ref lightballFX);
    }

    public void StopAllAction() => CleanAllAnimations();

    private void Pulse()
    {
        End(ref pulse);
        pulse = new Sequence(aniParent);
        pulse.Append(aniParent.ScaleTo(1.05f, 0.1f)).Append(aniParent.ScaleTo(1, 0.1f)).Loops();
    }

    private void Appear(Vector2 from, float time)
    {
        aniParent.LocalScale = from;
        aniParent.ScaleTo(1, time).Ease(Ease.OutBounce);
    }

    /// <summary>Brings the look back to rest at once.</summary>
    private void Settle(bool keepTurn = false)
    {
        Tween.Kill(aniParent);
        aniParent.LocalPosition = Vector2.Zero;
        aniParent.LocalScale = Vector2.One;
        if (!keepTurn) aniParent.Turn = 0;
    }

    private static void End(ref Sequence? sequence)
    {
        sequence?.Kill();
        sequence = null;
    }

    private static void GiveBack(ref PoolObject? effect)
    {
        if (effect is not null) SceneObjectPool.DestroyPoolObject(effect);
        effect = null;
    }
}
