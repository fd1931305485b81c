namespace Game;

/// <summary>The button of the home page that leads to the orders, and tells how many can be delivered.</summary>
public sealed class BtnOrder : Component
{
    public Text TxtCount = null!;
    public SceneObject SuccIcon = null!;

    public void OnClickOrders() => UIManager.OpenUIWindow<OrderListWindow>();

    protected override void Created()
    {
        OrderManager.InitAllOrder(isSubmit: true);
        GlobalEvent.AddEvent(GameEventEnum.StoreRefresh, _ => CheckData());
    }

    protected override void Shown() => CheckData();

    private void CheckData()
    {
        var count = OrderManager.CountOk();
        SuccIcon.SetActive(count > 0);
        TxtCount.Set(count);
    }
}
