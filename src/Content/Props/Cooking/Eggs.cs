namespace Content.Cooking;

/// <summary>An egg out of which a chick hatches at a tap.</summary>
public static class Eggs
{
    private static readonly Bitten _bitten = new(Pictures.Farm.EggWhite, Pictures.Farm.EggBrown);

    public static void AddEgg(this Holder shelf, float x) => shelf.Take(NewEgg(Icons.Egg), x);

    public static Toy NewEgg(Picture look)
    {
        Toy egg = Toy.LooseFood(look, high: 42).Says(Sounds.Break.Egg);
        Piece shell = egg.FirstPicture, chick = egg.Look.Put(Icons.HatchingChick).High(52);
        Switch hatched = egg.Root.Switch().Hides(shell).Shows(chick);
        egg.Tapped.Flips(hatched);

        // But nobody eats a chick, nor puts it on a fire.
        (FoodItem food, DraggableSocketHandler handler, SocketTag eaten) =
            (egg.Root.Own<FoodItem>(), egg.Handler, SocketTagValues.CONSUME_FOOD!);
        hatched.TurnedOn.Event.WireSet(() => food.IsEnabled, false);
        hatched.TurnedOn.Event.WireCall(() => handler.SetActiveTagData(eaten, false));
        hatched.TurnedOff.Event.WireSet(() => food.IsEnabled, true);
        hatched.TurnedOff.Event.WireCall(() => handler.SetActiveTagData(eaten, true));
        hatched.TurnedOn.After(0.25f).Sounds(Sounds.Animal.Chick).Hops(egg.Look, height: 24);
        return egg;
    }
}
