namespace Game;

/// <summary>The light ball of those who win again and again.</summary>
public sealed class LightballSuperItem : LightballItem
{
    protected override string View => "LightballSuperItem/LightballISuperItemObj";
}
