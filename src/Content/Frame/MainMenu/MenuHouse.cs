using static Content.Pictures.Menu;

namespace Content;

/// <summary>The house of the main menu and what grows around it: all of it answers a touch.</summary>
internal static class MenuHouse
{
    private const int PENNANTS = 16;
    private const int PENNANTS_A_CORD = 4;
    private const float BUNTING_WIDTH = 644;
    private const float BUNTING_SAG = 16;

    private static readonly int[] _rainbow = [0xf8564f, 0xff8a3d, 0xffc22e, 0x5fbf4f, 0x35b6c9, 0x4f7fe0, 0x9a68d0];

    public static void AddMenuTrees(this Piece menu)
    {
        menu.AddTree(Tree1, -820, 246, size: 0.86f, Sounds.Animal.Hen);
        menu.AddTree(Tree2, -640, 240, size: 0.72f, Sounds.Animal.Chick);
        menu.AddTree(Tree3, -420, 238, size: 0.92f, Sounds.Animal.Bee);
        menu.AddTree(Tree1, 424, 238, size: 0.9f, Sounds.Animal.Bird);
        menu.AddTree(Tree3, 640, 240, size: 0.76f, Sounds.Animal.Owl);
        menu.AddTree(Tree2, 830, 246, size: 0.9f, Sounds.Animal.Wings);
    }

    public static void AddHouse(this Piece menu)
    {
        menu.Put(House);
        menu.AddPennants();

        // By this a child tells the two games apart.
        (Picture pet, SoundAsset voice) = App.IsSea ? (Icons.Octopus, Sounds.Tap.Plop) : (Icons.Cat, Sounds.Animal.Cat);
        menu.Ornament(pet, 0, -96, height: 62).TouchArea(0, -36, 110, 110).Pressed().Wobbles().Hops(height: 12)
            .Sounds(voice).Puffs(Puff.Hearts, 0, -50);

        menu.Ornament(Lamp, -215, 24).Pressed().Swings(degrees: 16).Sounds(Sounds.Switch.Lamp);
        menu.Put(Icons.BirthdayCake, -240, 152).High(44);
        menu.Ornament(Icons.Teapot, -192, 152, height: 36).Pressed().Hops(height: 20).Sounds(Sounds.Kitchen.Steam);
        menu.Ornament(Icons.TeddyBear, 196, 152, height: 58).Pressed().Wobbles().Hops(height: 10).Sounds(Sounds.Toy.Squeak);
        menu.Ornament(Icons.Robot, 240, 78, height: 34).Pressed().Shakes().Sounds(Sounds.Toy.Robot);
        menu.Put(Windows);

        foreach (float x in new float[] { -136, 136 })
            menu.Ornament(Lantern, x, 20).Pressed().Swings(degrees: 24).Sounds(Sounds.Bell.Jingle).Puffs(Puff.Sparkles, 0, 30);
    }

    /// <summary>The bushes that frame the picture, with their flowers, two toadstools and a snail.</summary>
    public static void AddBorder(this Piece menu)
    {
        (Picture Look, float X, float Y, float High)[] flowers =
        [
            (FlowerWhite, 764, 300, 48), (FlowerPink, 700, 330, 58), (FlowerRed, 664, 370, 42),
            (FlowerYellow, 612, 352, 48), (FlowerWhite, 560, 368, 40),
        ];
        menu.Put(Near);
        foreach ((int note, (Picture look, float x, float y, float high)) in flowers.Index())
        {
            foreach (float side in new float[] { -1, 1 })
                menu.Ornament(look, side * x, y, high).Pressed().Spins().Wobbles().Sounds(Sounds.Play.XylophoneKeys[note]);
        }

        menu.Ornament(Icons.Mushroom, -462, 386, height: 64).Pressed().Wobbles().Sounds(Sounds.Tap.Boing).Puffs(Puff.Dust, 0, -50);
        menu.Ornament(Icons.Mushroom, -418, 386, height: 40).Pressed().Wobbles().Sounds(Sounds.Tap.Pop).Puffs(Puff.Dust, 0, -30);
        menu.Thing("Snail", 330, 380).Shadow(24, 4).Ornament(Icons.Snail, 0, 0, height: 40).Pressed().Wobbles()
            .Hops(height: 26).Sounds(Sounds.Tap.Plop);
    }

    private static void AddTree(this Piece menu, Picture look, float x, float y, float size, SoundAsset dweller)
    {
        Piece tree = menu.Thing("Tree", x, y);
        tree.Put(look).Scaled(size);
        tree.TouchArea(0, -250 * size, 220 * size, 220 * size).Pressed().Swings(degrees: 3).Sounds(Sounds.Tap.Rustle)
            .Sounds(dweller).Puffs(Puff.Leaves, 0, -300 * size);
    }

    /// <summary>They hang from the house's cords, and each colour has its note.</summary>
    private static void AddPennants(this Piece menu)
    {
        for (int i = 0; i < PENNANTS; i++)
        {
            float x = ((i + 0.5f) / PENNANTS - 0.5f) * BUNTING_WIDTH;
            float along = (i % PENNANTS_A_CORD + 0.5f) / PENNANTS_A_CORD;
            int tone = i % _rainbow.Length;
            menu.Ornament(Pennant, x, -48 + Board.Droop(along - 0.5f, 0.5f, BUNTING_SAG)).Tinted(Color.Hex(_rainbow[tone]))
                .Pressed().Swings(degrees: 40).Sounds(Sounds.Play.XylophoneKeys[tone]);
        }
    }
}
