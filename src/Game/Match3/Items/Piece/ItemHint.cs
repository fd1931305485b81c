namespace Game;

/// <summary>Points out a piece that the player could move: it glows, pushes towards the wanted cell, and has the shape drawn around it.</summary>
public sealed class ItemHint : Component
{
    private const float Light = 0.9f, FadeTime = 0.2f;
    private const string HintLines = "Scenes/Game/GameFX/SwapClew/SwapClewObj";

    /// <summary>Seconds of one push towards the wanted cell, and of the rest after each four.</summary>
    private const float NudgeTime = 0.25f, NudgeRest = 0.5f;

    private Sequence? clewMoveSequence;
    private Sequence? clewAniSequence;
    private MatchItemSwapClewLine? swapLineObj;

    /// <summary>The piece pushes, and nobody else may move it.</summary>
    public bool IsPushing => clewMoveSequence is not null;

    private ItemObj ItemObj => Get<ItemObj>()!;

    /// <param name="lines">Sides of the cell at which the shape ends: "Top", "Bottom", "Left", "Right".</param>
    /// <param name="endVec">Whither the piece wants to go.</param>
    public void PlayItemHintAni(List<string> lines, bool isBright, Vector2 endVec, Action? callBack = null)
    {
        CleanItemHintAni();
        ShowSwapClewLine(lines);
        if (isBright) PlayItemBrightAni();
        if (endVec != Vector2.Zero) PlayItemSwapHint(endVec, callBack);
    }

    public void CleanItemHintAni()
    {
        if (IsPushing) ItemObj.AniParent.LocalPosition = Vector2.Zero;
        clewMoveSequence?.Kill();
        clewMoveSequence = null;
        EndGlow();
        swapLineObj?.Leave();
        swapLineObj = null;
    }

    /// <summary>The light goes out, also in the middle of its glow.</summary>
    public void EndGlow()
    {
        if (clewAniSequence is null) return;
        clewAniSequence.Kill();
        clewAniSequence = null;
        ItemObj.ItemBrightImg.FadeTo(0, FadeTime);
    }

    private void ShowSwapClewLine(List<string> lines)
    {
        if (lines.Count == 0) return;
        swapLineObj = ItemObj.Effect(HintLines, GameManager.Instance.SwapClewObjParent, GameManager.GetPositionByRowCol(ItemObj.Point)).Get<MatchItemSwapClewLine>()!;
        swapLineObj.InitLineData(lines);
    }

    /// <summary>Glows for a second, three times.</summary>
    private void PlayItemBrightAni()
    {
        var light = ItemObj.ItemBrightImg;
        clewAniSequence = new Sequence(light);
        for (var start = 0f; start <= 3; start += 1.5f)
            clewAniSequence
                .Insert(start, light.FadeTo(Light, FadeTime))
                .Insert(start + 1, light.FadeTo(0, FadeTime));
    }

    /// <summary>Pushes towards the wanted cell, two times in a row, and that three times.</summary>
    private void PlayItemSwapHint(Vector2 endVec, Action? callBack)
    {
        var look = ItemObj.AniParent;
        clewMoveSequence = new Sequence(look);
        for (var i = 0; i < 12; i++)
        {
            if (i is 4 or 8) clewMoveSequence.Interval(NudgeRest);
            clewMoveSequence.Append(look.MoveLocalTo(i % 2 == 0 ? endVec : Vector2.Zero, NudgeTime));
        }
        if (callBack is not null) clewMoveSequence.OnComplete(callBack);
    }
}
