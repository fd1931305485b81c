/*
 * Checks that a column and a list show one row for each item and that a button inside a row hands
 * over that row. A shop is made from a template written on the spot, its Line is filled with
 * names, the buttons are pressed, and the names reaching OnBuy must match.
 */
namespace Engine.Tests;

public sealed class ShopForTest : Component
{
    public PriceRowForTest Line = null!;
    public List<string> Bought { get; } = [];

    /// <summary>
    /// Called by name from the template's click setting, so renaming it means changing the Line
    /// template too.
    /// </summary>
    public void OnBuy(PriceRowForTest row) => Bought.Add(row.Name);
}

public sealed class PriceRowForTest : Component
{
    public string Name { get; set; } = "";
}

public sealed class RowTests : InterfaceTest
{
    private const string Line = "<panel name='line' class='PriceRowForTest' size='300 100'><panel><panel class='PressForTest' click='OnBuy(this)'/></panel></panel>";

    [Theory]
    [InlineData($"<column anchor='fill'><image free='true'/>{Line}</column>")]
    [InlineData($"<list anchor='fill' row='line'><panel anchor='top-wide' pivot='0.5 1'>{Line}</panel></list>")]
    public void RowsShowTheItemsAndTheirButtonsHandThemOver(string list)
    {
        Templates.AddClasses(GetType().Assembly);
        File.WriteAllText(Path.Combine(TemplateFolder, "Shop.xml"), $"<panel class='ShopForTest' size='300 900'>{list}</panel>");
        Templates.Open(TemplateFolder);
        var shop = Templates.Create("Shop", Top)!.Get<ShopForTest>()!;
        Run(0.1f);

        Show("barn", "mill", "well");
        // Counted rather than written as a number, because the column also holds a free image.
        // After shrinking to one and to none, three rows must bring back the same count, so rows
        // may not pile up.
        var made = shop.Line.Object.Parent!.Children.Count;
        Show("silo");
        Show();
        Show("mill", "barn", "silo");
        Assert.Equal(made, shop.Line.Object.Parent!.Children.Count);

        void Show(params string[] names)
        {
            shop.Line.Fill(names, static (row, name) => row.Name = name);
            Run(0.1f);
            List<PressForTest> buttons = [];
            shop.Object.CollectInChildren(buttons);
            // Sorted from top to bottom, as y grows upwards, so the presses follow the order of
            // the names. A row left over from a longer list that still answered would add a name
            // too many.
            foreach (var button in buttons.OrderByDescending(static button => button.Object.Position.Y)) button.Press();
            Assert.Equal(names, shop.Bought);
            shop.Bought.Clear();
        }
    }
}
