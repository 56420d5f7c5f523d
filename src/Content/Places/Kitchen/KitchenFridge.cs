using static Content.Pictures.Kitchen;

namespace Content;

/// <summary>The fridge, full of food; somebody lives in its freezer.</summary>
internal static class KitchenFridge
{
    public static void AddFridge(this Stage room, float x, float y)
    {
        Piece fridge = room.Stand("Fridge", x, y, shadow: 108).Layers(Fridge);
        fridge.Thing("Freezer").Door(FridgeUpperClosed, FridgeUpperOpen, FillFreezer, sounds: DoorSounds.Fridge)
            .TurnedOn.Puffs(Puff.Dust, 0, -340).After(0.4f).Sounds(Sounds.Body.Sneeze);
        fridge.Thing("Cooler").Door(FridgeLowerClosed, FridgeLowerOpen, FillCooler, sounds: DoorSounds.Fridge)
            .Loops(Sounds.Kitchen.FridgeHum, volume: 0.4f);

        Surface top = fridge.Shelf(-80, 80, -414);
        top.Food(Icons.Pineapple, -34, high: 74);
        top.Food(Icons.Popcorn, 36, high: 58).Tapped.Hops().Puffs(Puff.Confetti, 0, -50);
    }

    private static void FillFreezer(Piece inside)
    {
        Holder ice = inside.Glowing(0.7f).ColdShelf(-310);
        ice.Food(Icons.SoftIceCream, -56, high: 56);
        ice.Toy(Icons.Penguin, Stuff.Plush, -2, high: 66).Doll().Says(Sounds.Body.Sneeze, Sounds.Animal.Duck)
            .Tapped.Hops(height: 20);
        ice.Food(Icons.IceCream, 52, high: 44);
    }

    private static void FillCooler(Piece inside)
    {
        inside.Light(0, -190, size: 0.6f);
        Holder high = inside.Glowing(0.7f).ColdShelf(-216);
        high.Toy(Icons.GlassOfMilk, Stuff.Glass, -56, high: 52).Sipped();
        high.Food(Icons.Custard, -2, high: 38).Says(Sounds.Tap.Jiggle).Tapped.Swings(degrees: 10);
        high.Food(Icons.Shortcake, 54, high: 44);

        Holder middle = inside.ColdShelf(-136);
        middle.AddEgg(-56);
        middle.Food(Icons.CheeseWedge, -4, high: 38);
        middle.Food(Icons.Fish, 52, high: 40).Says(Sounds.Animal.Fish).Tapped.Hops(height: 24);

        Holder crisper = inside.ColdShelf(-28);
        crisper.Food(Icons.Broccoli, -52, high: 62);
        crisper.Food(Icons.Carrot, 0, high: 62);
        crisper.Food(Icons.Tomato, 52, high: 44);
        inside.Put(FridgeCrisper);
    }

    private static Holder ColdShelf(this Piece inside, float y) => inside.Container(0, y, width: 166, reach: 50);

    private static void AddEgg(this Holder shelf, float x)
    {
        Toy egg = shelf.Food(Icons.Egg, x, high: 42).Says(Sounds.Break.Egg);
        Piece shell = egg.FirstPicture, chick = egg.Look.Put(Icons.HatchingChick).High(52);
        Switch hatched = egg.Root.Switch().Hides(shell).Shows(chick);
        egg.Tapped.Flips(hatched);
        hatched.TurnedOn.After(0.25f).Sounds(Sounds.Animal.Chick).Hops(egg.Look, height: 24);
    }
}
