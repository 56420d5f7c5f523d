using Content.Cooking;

namespace Content;

/// <summary>
/// The right end of the café, where smoothies, pizza and burgers are made, with the ingredients of each beside its machine.
/// </summary>
internal static class CafeMachines
{
    public static void AddCafeMachines(this Stage room)
    {
        room.OnCounter("Smoothies", 4070).AddBlender(0, 0);
        room.AddStockedShelf(4290, 185, CafeSweets.Fruits[..4]);

        room.AddPizzaOven(4560, 616).AddToy(Pizzas.NewDough());
        room.AddStockedShelf(4920, 300, Pizzas.Dough);
        room.OnCounter("Toppings", 4950).AddToppingStand(0, 0);

        room.AddStockedShelf(4920, 185, Burgers.MeatPatty, Burgers.FishPatty, Burgers.VeggiePatty);
        room.AddStockedShelf(5215, 185, Burgers.Cheese, Burgers.Salad, Burgers.Tomato);
        room.AddStockedShelf(5215, 300, Burgers.Bottom, Burgers.Top);
        room.OnCounter("Burger corner", 5290).AddBurgerBoard(0, 0);

        // In front of the toppings and the burger board, for things that neither of them takes.
        room.CounterTop(5100, width: 610);

        Holder grate = room.AddGrill(5620, 628);
        grate.AddToy(Meats.Sausage, -56);
        grate.AddToy(Meats.Steak, 44);
    }
}
