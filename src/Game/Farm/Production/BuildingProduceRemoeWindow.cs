namespace Game;

/// <summary>Asks whether a good that waits is to be taken out of the queue.</summary>
public sealed class BuildingProduceRemoeWindow : UIWindowBase
{
    private Action callBack = null!;

    public Image IconGood = null!;

    public void InitData(string goodId, Action callBack)
    {
        this.callBack = callBack;
        IconGood.Sprite = Sprites.Find(goodId);
    }

    public void OnClickYesBtn()
    {
        OnClickClose();
        callBack();
    }
}
