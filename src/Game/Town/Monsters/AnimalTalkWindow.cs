namespace Game;

/// <summary>A monster says something. A tap anywhere ends that.</summary>
public sealed class AnimalTalkWindow : UIWindowBase
{
    private const int FirstFigure = 8001, LastFigure = 8037;

    /// <summary>The figure is made for the map, where 100 pixels are a unit.</summary>
    private const float FigureScale = 260;

    public Text TxtDesc = null!;
    public SceneObject AnimalView = null!;

    private SceneObject? view;
    private int monsterID;

    /// <param name="callBack">Runs once when the monster has had its say.</param>
    public void InitData(int id, string desc, Action? callBack = null)
    {
        WhenClosed(callBack);
        TxtDesc.Value = desc;
        if (id == monsterID) return;
        monsterID = id;
        view?.Destroy();
        view = Templates.Create($"Map/Monster/Monster_{id}", AnimalView)!;
        view.LocalScale = new Vector2(FigureScale);
        // Here it neither hops about nor takes taps.
        view.Get<AreaMonsterView>()!.Enabled = false;
        view.GetInChildren<Button>(hiddenToo: true)?.Object.SetActive(false);
    }

    public void OnTapContinue() => OnClickClose();

    public override void OnClickNull() => OnTapContinue();

    /// <summary>For developers: shows the next figure that there is.</summary>
    public void Debug()
    {
        var next = monsterID;
        do next = next is < FirstFigure or >= LastFigure ? FirstFigure : next + 2;
        while (next != monsterID && !Templates.Preload($"Map/Monster/Monster_{next}"));
        InitData(next, "I'm waiting for you here!");
    }
}
