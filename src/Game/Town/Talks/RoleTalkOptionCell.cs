namespace Game;

/// <summary>Something that the player can answer. Where it brings a reward, that is beside the words.</summary>
public sealed class RoleTalkOptionCell : Component
{
    private const float RoomForReward = 100;

    public Text Txt = null!;
    public TaskRewardIcon IconAward = null!;

    /// <summary>The line that follows; 0 ends the talk.</summary>
    public int Next { get; private set; }

    public void InitData(string words, int next, bool isRefusal, RewardCellData? reward, float delay)
    {
        Next = next;
        Txt.Key = words;
        (isRefusal ? ButtonLook.No : ButtonLook.Yes).Dress(Object.Get<Image>()!, Txt);
        IconAward.Object.SetActive(reward is not null);
        if (reward is not null) IconAward.InitRewardData(reward);
        var room = reward is null ? 0 : RoomForReward;
        Txt.Object.Rect!.AnchoredPosition = new Vector2(room / 2, Txt.Object.Rect.AnchoredPosition.Y);
        Txt.Object.Rect.SizeDelta = new Vector2(420 - room, Txt.Object.Rect.SizeDelta.Y);
        Object.PopFrom(0.1f, 0.2f).Delay(delay);
    }
}
