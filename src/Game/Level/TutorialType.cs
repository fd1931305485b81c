namespace Game;

/// <summary>What a step of a lesson shows. Shovel, mower, shears and broom are the hammer, arrow, cannon and hat of the level files.</summary>
public enum TutorialType
{
    None, Swap, ShowTarget, ShowBoxTips, ShowGrassTips, ShowCoinTips, ShowToasTips, ShowCakeTips, ShowFridgeTips, ShowSodaTips,
    ShowVaseTips, ShowOwlTips, ShowBushTips, ShowHoneyTips, ShowSafeBoxTips, ShowBirdTips, ShowColorBoxTips, ShowWoodTips, ShowPiggyTips,
    ShowIceCakeTips, ShowShellTips, ShowMagicHatTips, ShowFlowerTips, ShowOwlSuperTips, ShowTimeBombTips, ShowCupHoldTips,
    ShowBirdNestTips, ShowStoneTips, ShowBombTips, ShowDrillTips, ShowColorLightTips, ShowJumpOwlTips, ShowStoneCrushTips,
    ShowCandyCanTips, ShowGashaponTips, ShowPotTips, ShowChainTips, ShowMonsterTips, ShowWaterTips, ShowSeedBoxTips,
    ShowHammerTips = 100, ShowHammerTouch, ShowArrowTips = 200, ShowArrowTouch, ShowCannonTips = 300, ShowCannonTouch,
    ShowJesterhatTips = 400, ShowJesterhatTouch, TutorialComplete = 500, TutorialComplete2
}
