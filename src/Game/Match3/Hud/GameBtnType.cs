namespace Game;

/// <summary>What stays bright and answers while the rest of the level screen is veiled.</summary>
public enum GameBtnType
{
    None, Setting, Logo, Booster1, Booster2, Booster3, Booster4, Shuffle, Target, LightBall, ShowGameWinAni
}
