using Content.Cooking;
using Content.Fairies;
using Content.Plants;
using Content.Toys;
using static Content.Pictures.WitchKitchen;

namespace Content;

/// <summary>
/// The shelves in the witch's kitchen, with recipe books and with jars in which small creatures live, and the herbs that hang from the
/// beam.
/// </summary>
/// <remarks>
/// Positions are pixels from the upper left corner of the place; the x of a thing on a shelf counts from the shelf's middle.
/// </remarks>
internal static class WitchKitchenShelves
{
    /// <summary>What flies out of the jar with the ghost.</summary>
    private static readonly Puff _ghost =
        new("Jar's ghost", new(Pictures.GhostRoom.Wisp3) { Count = 1, Size = 0.5f, Speed = 0.9f, Seconds = 1.4f });

    /// <summary>Adds shelves with jars, books and toys, and bunches of herbs.</summary>
    public static void AddWitchShelves(this Stage room)
    {
        Surface upper = room.AddJarShelf(520, 226);
        Surface lower = room.AddJarShelf(520, 372);
        Surface right = room.AddJarShelf(3640, 236);
        upper.AddJar(JarEyes, -130, Sounds.Tap.Boing).Tapped.Swings(degrees: 8);
        upper.AddJar(JarMoon, -44, Sounds.Magic.Sparkle).ShinesAtNight();
        upper.AddJar(JarWorms, 34, Sounds.Tap.Jiggle).Tapped.Shakes(degrees: 5);
        upper.AddJar(JarGhost, 118, Sounds.Ghost.Giggle).Tapped.Puffs(_ghost, 0, -90);
        lower.AddJar(JarFrog, -128, Sounds.Animal.Frog).Tapped.Hops(height: 30);
        lower.AddToy(RecipeBook.Frog.New(), -48);
        lower.AddToy(RecipeBook.Star.New(), 30);
        lower.AddJar(JarFire, 106, Sounds.House.Ignite).ShinesAtNight();
        right.AddJar(JarButtons, -134, Sounds.Tap.Rattle);
        right.AddJar(JarFish, -50, Sounds.Animal.Fish).Tapped.Puffs(Puff.Bubbles, 0, -80);
        right.AddToy(Playthings.CrystalBall, 40);
        right.AddTeeth(126);

        // High enough for the flying broom to pass below.
        Surface overBroom = room.AddJarShelf(4212, 196);
        overBroom.AddClothing(GhostRoomPeople.WitchHat, -104);
        overBroom.AddToy(Beverages.Teapot, 10);
        overBroom.AddToy(Flowers.FourLeafClover, 70);
        Toy spider = overBroom.AddToy(Icons.Spider, Stuff.Plush, 122, height: 44).SoundsWhenTapped(Sounds.Toy.Squeak).BehavesLikeAnimal();
        spider.Tapped.Hops(height: 22);
        room.AddHerbs(Herbs2, 3896);
        room.AddHerbs(Herbs3, 3952);

        room.AddHerbs(Herbs1, 770);
        room.AddHerbs(Herbs3, 828);
        room.AddHerbs(Herbs2, 1210);
    }

    /// <summary>Adds a hook on the beam, with a bunch of herbs for the cauldron.</summary>
    private static void AddHerbs(this Stage room, Picture look, float x)
    {
        Holder hook = room.AddGroup("Beam's hook", x, 50).AddHook(0, 0);
        Toy herbs = hook.AddPotionThing(look, Sounds.Tap.Rustle, x: 0).HangsOnHooks();
        herbs.Tapped.Puffs(Puff.Leaves);
    }

    private static Surface AddJarShelf(this Stage room, float x, float y) =>
        room.AddGroup("Shelf", x, y).Layers(Shelf).AddShelf(left: -170, right: 170, y: 0).MadeOf(Grounds.Wood);

    /// <summary>Adds a jar, which is also an ingredient for the cauldron.</summary>
    private static Toy AddJar(this Surface shelf, Picture look, float x, SoundAsset tapSound) =>
        shelf.AddToy(look, Stuff.Glass, x).SoundsWhenTapped(tapSound).FitsCauldrons();

    /// <summary>Makes a jar give light at night.</summary>
    private static void ShinesAtNight(this Toy jar)
    {
        jar.Root.Glowing(amount: 0.6f);
        jar.Root.AtNight().Shows(jar.Look.AddLight(0, -40, size: 0.35f));
        jar.Tapped.Puffs(Puff.Sparkles, 0, -60);
    }
}
