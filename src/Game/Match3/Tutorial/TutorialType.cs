namespace Game;

/// <summary>What a step of a lesson shows. Shovel, mower, shears and broom are called hammer, arrow, cannon and hat.</summary>
public enum TutorialType
{
    None,

    /// <summary>A move to make: a swipe, or a tap on a special piece.</summary>
    Swap,

    /// <summary>The goals.</summary>
    ShowTarget,

    /// <summary>Pieces with a will of their own.</summary>
    ShowTips,

    /// <summary>The monster of a fight.</summary>
    ShowMonsterTips,

    // Take up the tool, then use it.
    ShowHammerTips, ShowHammerTouch, ShowArrowTips, ShowArrowTouch, ShowCannonTips, ShowCannonTouch, ShowJesterhatTips, ShowJesterhatTouch
}
