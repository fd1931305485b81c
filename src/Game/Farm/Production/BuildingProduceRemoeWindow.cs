namespace Game;

/// <summary>Asks whether a good that waits is to be taken out of the queue.</summary>
public sealed class BuildingProduceRemoeWindow : QuestionWindow
{
    public Image IconGood = null!;

    public void InitData(string goodId, Action callBack)
    {
        Ask(callBack);
        IconGood.Sprite = Sprites.Find(goodId);
    }
}
