namespace Game;

/// <summary>A charger: each hit loads a battery, and with the last one all four fly out onto the board.</summary>
public sealed class ChargerItem() : BlockItem(ItemType.Charger, "ChargerItem/ChargerItemObj", hits: 4)
{
    private const int Batteries = 4;
    private const float LeaveTime = 0.15f;

    /// <summary>Without any place for a battery it searches for some seconds. Then it gives that battery up, and the goal does too.</summary>
    private const float SearchTime = 0.05f;
    private const int MostSearches = 60;

    public override int GetGoalCount(GoalType goal) => goal == GoalType.Battery && IsMain && ItemObj.Level >= 0 ? Batteries : 0;
    public override int? GetPlaneHits(GoalObj goal) => goal.GoalType == GoalType.Battery && ItemObj.IsOpenToPlanes() ? 0 : null;
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX($"{Root}ChargerItem/FX/fx_charger_explode_{ItemObj.Level + 1}", 1);

    protected override void LoseLayer(int level)
    {
        PlayExplodeFX(ExplodeType.Simple);
        Anim?.ChangeAniByLevel(level);
        AudioPlayManager.PlaySFX2D(AudioKey.Lamp_up);
    }

    protected override void End()
    {
        PlayExplodeFX(ExplodeType.Simple);
        Anim?.PlayAniByName("Explode");
        GameManager.Instance.Run(SendOut());
    }

    private Steps SendOut()
    {
        var searches = 0;
        for (var sent = 0; sent < Batteries; sent++)
        {
            while (!ThrownPiece.Throw(Root + "ChargerItem/ChargerFlyObj", GetViewPosition()) && ++searches < MostSearches) yield return SearchTime;
            if (searches >= MostSearches) GameGoalManager.Instance.GetGoalObj(GoalType.Battery)?.DecreaseGoal(1);
        }
        AudioPlayManager.PlaySFX2D(AudioKey.BirdnestBreak, $"{Dice.Range(1, 3)}");
        Leave(LeaveTime);
    }
}
