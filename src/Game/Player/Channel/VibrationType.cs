namespace Game;

/// <summary>What a phone would let the player feel.</summary>
public enum VibrationType
{
    Button, Reward, CommonFX, StarCollect, StarUse, ItemTap, ItemCollect, ItemChange, Match, Rocket, TNT, Plane, Lightball, ComboRocket,
    ComboTNT, ComboPlane, ComboLightball, ComboLightballExplode, ComboRocketTNT, ComboPlaneOther, Booster1, Booster2, Booster3, Booster4
}
