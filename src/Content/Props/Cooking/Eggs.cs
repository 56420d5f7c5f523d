namespace Content.Cooking;

/// <summary>Eggs. At a tap a chick hatches out of the egg, and at the next tap it is an egg again.</summary>
public static class Eggs
{
    public static readonly ToyKind Egg = new(Icons.Egg, Stuff.Food, Height: 42, Sounds.Break.Egg) { SetUp = AddChick };
    public static readonly ToyKind White = Egg with { Look = Pictures.Farm.EggWhite };
    public static readonly ToyKind Brown = Egg with { Look = Pictures.Farm.EggBrown };

    private static void AddChick(Toy egg)
    {
        const float CHICK_HEIGHT = 52; // pixels, with the lower half of its shell

        egg.BecomesFood();
        Piece shell = egg.FirstPicture;
        Piece chick = egg.Look.Put(Icons.HatchingChick).ScaledToHeight(CHICK_HEIGHT);
        Switch hatched = egg.Root.AddSwitch().Hides(shell).Shows(chick);
        egg.Tapped.Flips(hatched);

        // A chick can't be eaten, nor put where food is cooked.
        FoodItem food = egg.Root.GetOrAdd<FoodItem>();
        DraggableSocketHandler handler = egg.Handler;
        SocketTag foodPlace = SocketTagValues.CONSUME_FOOD!;
        hatched.TurnedOn.Event.WireSet(() => food.IsEnabled, false);
        hatched.TurnedOn.Event.WireCall(() => handler.SetActiveTagData(foodPlace, false));
        hatched.TurnedOff.Event.WireSet(() => food.IsEnabled, true);
        hatched.TurnedOff.Event.WireCall(() => handler.SetActiveTagData(foodPlace, true));

        hatched.TurnedOn.After(seconds: 0.25f).Sounds(Sounds.Animal.Chick).Hops(egg.Look, height: 24);
    }
}
