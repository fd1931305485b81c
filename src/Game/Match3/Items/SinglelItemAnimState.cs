namespace Game;

/// <summary>Triggers that the looks of obstacles know. "Demotion_2_1" leads from level 2 to level 1.</summary>
public enum SinglelItemAnimState
{
    Create, Explode, Demotion_4_3, Demotion_3_2, Demotion_2_1, Demotion_1_0, FallEnd_3, FallEnd_2, FallEnd_1, FallEnd_0, Click_5, Click_4,
    Click_3, Click_2, Click_1, Click_0, Complete, Throw, Shake
}
