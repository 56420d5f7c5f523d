namespace Content.Cooking;

/// <summary>An egg out of which a chick hatches at a tap.</summary>
public static class Eggs
{
    public static readonly ToyKind Egg = new(Icons.Egg, Stuff.Food, 42, Sounds.Break.Egg) { Powers = Hatches };
    public static readonly ToyKind White = Egg with { Look = Pictures.Farm.EggWhite };
    public static readonly ToyKind Brown = Egg with { Look = Pictures.Farm.EggBrown };

    private static readonly Bitten _bitten = new(Pictures.Farm.EggWhite, Pictures.Farm.EggBrown);

    private static void Hatches(Toy egg)
    {
        Piece shell = egg.Tasty().FirstPicture;
        Piece chick = egg.Look.Put(Icons.HatchingChick).High(52);
        Switch hatched = egg.Root.Switch().Hides(shell).Shows(chick);
        egg.Tapped.Flips(hatched);

        // But nobody eats a chick, nor puts it on a fire.
        FoodItem food = egg.Root.Own<FoodItem>();
        DraggableSocketHandler handler = egg.Handler;
        SocketTag eaten = SocketTagValues.CONSUME_FOOD!;
        hatched.TurnedOn.Event.WireSet(() => food.IsEnabled, false);
        hatched.TurnedOn.Event.WireCall(() => handler.SetActiveTagData(eaten, false));
        hatched.TurnedOff.Event.WireSet(() => food.IsEnabled, true);
        hatched.TurnedOff.Event.WireCall(() => handler.SetActiveTagData(eaten, true));
        hatched.TurnedOn.After(0.25f).Sounds(Sounds.Animal.Chick).Hops(egg.Look, height: 24);
    }
}
