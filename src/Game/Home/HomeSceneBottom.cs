namespace Game;

/// <summary>The tab bar of the home screen, and the pages behind it.</summary>
public sealed class HomeSceneBottom : Component
{
    private const int HomePage = 2;

    private readonly List<BottomButton> btnList = [];
    private int selectBtnIndex = -1;

    /// <summary>Its children are the pages, by their number.</summary>
    public SceneObject panelList = null!;

    protected override void Started()
    {
        Object.CollectInChildren(btnList);
        ChangeHomePage(HomePage, init: true);
    }

    public void OnClickBtn(BottomButton button) => ChangeHomePage(button.index, init: false);

    public void ChangeHomePage(int index, bool init)
    {
        if (index == selectBtnIndex) return;
        selectBtnIndex = index;
        foreach (var button in btnList) button.SetState(button.index == index, init);
        for (var i = 0; i < panelList.Children.Count; i++) panelList.Children[i].SetActive(i == index);
        Arrange(init);
    }

    // The buttons next to the chosen one make room for it.
    private void Arrange(bool atOnce)
    {
        var x = 0f;
        foreach (var button in btnList) x -= button.Width / 2;
        foreach (var button in btnList)
        {
            button.MoveTo(x + button.Width / 2, atOnce);
            x += button.Width;
        }
    }
}
