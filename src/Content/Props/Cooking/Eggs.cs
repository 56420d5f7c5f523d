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
        FoodItem food = egg.Root.Own<FoodItem>(); // but nobody eats a chick
        hatched.TurnedOn.Event.WireSet(() => food.IsEnabled, false);
        hatched.TurnedOff.Event.WireSet(() => food.IsEnabled, true);
        hatched.TurnedOn.After(0.25f).Sounds(Sounds.Animal.Chick).Hops(egg.Look, height: 24);
        return egg;
    }
}
