/*
 * Shows one award row as a chest and keeps it in Award, which the windows read when the chest is
 * tapped, so InitData has to run before that.
 */
namespace Game;

/// <summary>A chest for whoever has enough cups.</summary>
public sealed class GoldCupChest : Component
{
    public Image IconReward = null!;
    public Text TxtCount = null!;

    /// <summary>The player has enough.</summary>
    public SceneObject Reached = null!;

    public GoldCupAwardRow Award { get; private set; } = null!;

    public void InitData(GoldCupAwardRow award, int cups)
    {
        Award = award;
        IconReward.Sprite = Sprites.Find($"chest_{award.Reward.BoxReward.BoxType}_1");
        TxtCount.Set(award.Count);
        Reached.SetActive(cups >= award.Count);
    }
}
