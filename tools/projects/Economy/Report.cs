namespace Economy;

internal static class Report
{
    private static readonly int[] Ends = [5, 10, 15, 20, 30, 40, 50, 60, 80, 100, 130, 160, 200, 300, 500, Player.LastLevel + 1];

    public static void Print(Diary diary)
    {
        Console.WriteLine("levels     days  stars  seeds  town  left   coins a day   saved  orders  waited h  given up  room  full  bought");
        var from = 2;
        foreach (var to in Ends)
        {
            var days = diary.Days.FindAll(day => day.Level >= from && day.Level <= to);
            var lasted = (days[^1].Minute - days[0].Minute + 5) / (24 * 60);
            var waits = days.SelectMany(static day => day.Waits).Order().ToArray();
            Console.WriteLine(
                $"{from,4}-{to,-4}  {lasted,4:0.0}  {days.Sum(static day => day.Won),5}  {days.Sum(static day => day.Seeds),5}  {days.Sum(static day => day.Bought.Sum(static offer => offer.Stars)),4}  "
                + $"{days[^1].Stars,4}  {days.Sum(static day => day.Coins) / lasted,11:0}  {days[^1].Savings,6}  {waits.Length,6}  {(waits.Length == 0 ? 0 : waits[waits.Length / 2] / 60),3:0}-{waits.LastOrDefault() / 60,-4:0}  "
                + $"{days.Sum(static day => day.GivenUp.Count),8}  {days[^1].Room,4}  {days.Max(static day => day.Fullness),4:0%}  {string.Join(' ', days.SelectMany(static day => day.Bought).Select(static offer => Texts.Get(offer.Id)))}");
            from = to + 1;
        }
        Console.WriteLine("\nlevel  eggs  coins a day  power  pets that go out");
        foreach (var to in Ends.Where(static to => to > Memberships.PetsOpenLevel))
        {
            var days = diary.Days.FindAll(day => day.Level > Memberships.PetsOpenLevel && day.Level <= to);
            Console.WriteLine($"{to,5}  {days.Sum(static day => day.Eggs),4}  {days.Sum(static day => day.PetCoins) / ((days[^1].Minute - days[0].Minute) / (24 * 60)),11:0}  {days[^1].PetPower,5}  {days[^1].Pets}");
        }
    }
}
