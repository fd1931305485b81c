namespace Game;

/// <summary>What the figure beside the goals can do.</summary>
public enum GameRoleAni
{
    Ani_role_satisfied, Ani_role_sad
}
