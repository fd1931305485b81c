namespace Game;

/// <summary>What a step of a lesson shows. Shovel, mower, shears and broom are called hammer, arrow, cannon and hat.</summary>
public enum TutorialType
{
    None,

    /// <summary>A move to make: a swipe, or a tap on a special piece.</summary>
    Swap,

    /// <summary>The goals.</summary>
    ShowTarget,

    // A kind of obstacle. Pieces of that kind stay bright, wherever they lie; floors and covers have to be marked.
    ShowBoxTips, ShowGrassTips, ShowCoinTips, ShowToasTips, ShowCakeTips, ShowFridgeTips, ShowSodaTips, ShowVaseTips, ShowOwlTips,
    ShowBushTips, ShowHoneyTips, ShowSafeBoxTips, ShowBirdTips, ShowColorBoxTips, ShowWoodTips, ShowPiggyTips, ShowIceCakeTips,
    ShowShellTips, ShowMagicHatTips, ShowFlowerTips, ShowOwlSpuerTips, ShowTimeBombTips, ShowCupHoldTips, ShowBirdNestTips,
    ShowStoneTips, ShowBombTips, ShowDrillTips, ShowColorLightTips, ShowJumpOwlTips, ShowStoneCrushTips, ShowCandyCanTips,
    ShowGashaponTips, ShowPotTips, ShowChainTips,

    /// <summary>The monster of a fight.</summary>
    ShowMonsterTips,

    /// <summary>Water is explained by a move, like <see cref="Swap"/>.</summary>
    ShowWaterTips,

    ShowSeedBoxTips,

    /// <summary>Whatever the step marks, and nothing else.</summary>
    ShowTips,

    // Take up the tool, then use it.
    ShowHammerTips = 100, ShowHammerTouch, ShowArrowTips = 200, ShowArrowTouch,
    ShowCannonTips = 300, ShowCannonTouch, ShowJesterhatTips = 400, ShowJesterhatTouch,

    /// <summary>Only waits for the board to rest.</summary>
    TutorialComplete = 500,

    /// <summary>Like <see cref="None"/>, it ends only with a move on cells that it marks.</summary>
    TutorialComplete2
}
