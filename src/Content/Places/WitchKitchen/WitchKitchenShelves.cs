using Content.Cooking;
using Content.Fairies;
using Content.Plants;
using Content.Toys;
using static Content.Pictures.WitchKitchen;

namespace Content;

/// <summary>The shelves with jars, in which small creatures live, and with recipe books, and the herbs that hang from the beam.</summary>
internal static class WitchKitchenShelves
{
    private static readonly Puff _mist =
        new("Jar's ghost", new(Pictures.GhostRoom.Wisp3) { Count = 1, Size = 0.5f, Speed = 0.9f, Seconds = 1.4f });

    public static void AddWitchShelves(this Stage room)
    {
        Surface upper = room.AddJarShelf(520, 226);
        Surface lower = room.AddJarShelf(520, 372);
        Surface right = room.AddJarShelf(3640, 236);
        upper.Jar(JarEyes, -130, Sounds.Tap.Boing).Tapped.Swings(degrees: 8);
        upper.Jar(JarMoon, -44, Sounds.Magic.Sparkle).Shines();
        upper.Jar(JarWorms, 34, Sounds.Tap.Jiggle).Tapped.Shakes(degrees: 5);
        upper.Jar(JarGhost, 118, Sounds.Ghost.Giggle).Tapped.Puffs(_mist, 0, -90);
        lower.Jar(JarFrog, -128, Sounds.Animal.Frog).Tapped.Hops(height: 30);
        lower.Take(RecipeBook.Frog.New(), -48);
        lower.Take(RecipeBook.Star.New(), 30);
        lower.Jar(JarFire, 106, Sounds.House.Ignite).Shines();
        right.Jar(JarButtons, -134, Sounds.Tap.Rattle);
        right.Jar(JarFish, -50, Sounds.Animal.Fish).Tapped.Puffs(Puff.Bubbles, 0, -80);
        right.Toy(Playthings.CrystalBall, 40);
        right.Teeth(126);

        // So high that the flying broom passes below it.
        Surface overBroom = room.AddJarShelf(4212, 196);
        overBroom.Clothing(GhostRoomPeople.WitchHat, -104);
        overBroom.Toy(Beverages.Teapot, 10);
        overBroom.Toy(Flowers.FourLeafClover, 70);
        overBroom.Toy(Icons.Spider, Stuff.Plush, 122, height: 44).Says(Sounds.Toy.Squeak).Alive().Tapped.Hops(height: 22);
        room.AddHerbs(Herbs2, 3896);
        room.AddHerbs(Herbs3, 3952);

        room.AddHerbs(Herbs1, 770);
        room.AddHerbs(Herbs3, 828);
        room.AddHerbs(Herbs2, 1210);
    }

    private static void AddHerbs(this Stage room, Picture look, float x) =>
        room.Thing("Beam's hook", x, 50).Hook(0, 0).AddPotionThing(look, Sounds.Tap.Rustle, 0).Hangs().Tapped.Puffs(Puff.Leaves);

    private static Surface AddJarShelf(this Stage room, float x, float y) =>
        room.Thing("Shelf", x, y).Layers(Shelf).Shelf(left: -170, right: 170, y: 0).MadeOf(Grounds.Wood);

    private static Toy Jar(this Surface shelf, Picture look, float x, SoundAsset says) =>
        shelf.Toy(look, Stuff.Glass, x).Says(says).FitsCauldrons();

    /// <summary>Makes a jar give light at night.</summary>
    private static void Shines(this Toy jar)
    {
        Piece.Wrap(jar.GameObject).Glowing(0.6f);
        jar.Root.AtNight().Shows(jar.Look.Light(0, -40, size: 0.35f));
        jar.Tapped.Puffs(Puff.Sparkles, 0, -60);
    }
}
