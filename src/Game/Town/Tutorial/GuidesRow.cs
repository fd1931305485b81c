namespace Game;

/// <summary>A step of the home tutorial.</summary>
/// <param name="EndTrigger">The player has done what the step asks for.</param>
/// <param name="Next">The step that follows; without one the chapter is over.</param>
/// <param name="Level">A chapter begins with this step as soon as the player comes home with this level ahead; 0 for all others.</param>
/// <param name="TalkID">The talk with which it begins; 0 for none.</param>
/// <param name="Target">What is to be tapped.</param>
/// <param name="DialoguePos">The height of the world at which Poppy speaks; 0 when she comes close to the target.</param>
/// <param name="CloseUI">The window in which the player did it makes room for the next step.</param>
/// <param name="Star">Stars that the player gets for it.</param>
/// <param name="Goods">Goods that the player gets for it.</param>
public sealed record GuidesRow(
    string ID, GuideTriggerObj EndTrigger, [RowOf<GuidesRow>] string Next = "", int Level = 0, [RowOf<RoleEventsRow>] int TalkID = 0, GuideTarget Target = GuideTarget.None, int DialoguePos = 0, bool CloseUI = false, int Star = 0,
    GoodCountObj[]? Goods = null)
    : TableRow<GuidesRow>
{
    /// <summary>The key of what Poppy says while she points at the target, unless it is talked about.</summary>
    [TextKey] public string Dialogue { get; } = Target == GuideTarget.None || EndTrigger.Trigger == DoEventsKey.EndTalk ? "" : $"txt_{ID}";
}
