namespace Game;

/// <summary>Warns of the next level when it is hard.</summary>
public sealed class LevelSigns : Component
{
    /// <summary>For usual, hard and very hard levels.</summary>
    public List<SceneObject> Signs = [];

    protected override void Shown()
    {
        var hardType = LevelDataManage.GetOutlook().HardType;
        for (var type = 0; type < Signs.Count; type++) Signs[type].SetActive(type == hardType);
    }
}
