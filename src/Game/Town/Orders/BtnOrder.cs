namespace Game;

/// <summary>The button of the home page that leads to the orders, and tells how many can be delivered.</summary>
public sealed class BtnOrder : Component
{
    /// <summary>Frames between two looks at the board: orders change in more ways than any event tells.</summary>
    private const int UpdateEvery = 10;

    private int frames;

    public Text TxtCount = null!;
    public SceneObject SuccIcon = null!;

    public void OnClickOrders() => UIManager.OpenUIWindow<OrderListWindow>();

    protected override void Created() => OrderManager.InitAllOrder(isSubmit: true);

    protected override void Frame()
    {
        if (frames++ % UpdateEvery == 0) CheckData();
    }

    private void CheckData()
    {
        var count = OrderManager.CountOk();
        SuccIcon.ShowSoftly(count > 0);
        TxtCount.Set(count);
    }
}
