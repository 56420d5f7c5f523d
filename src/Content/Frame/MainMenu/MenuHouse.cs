using static Content.Pictures.Menu;

namespace Content;

/// <summary>
/// The house of the main menu, with the trees behind it and the flowers before it. Nearly everything here moves and makes a sound when it
/// is touched. Positions are in pixels from the middle of the screen.
/// </summary>
internal static class MenuHouse
{
    // The colours of the pennants. Each colour also has its own note.
    private static readonly int[] _rainbow = [0xf8564f, 0xff8a3d, 0xffc22e, 0x5fbf4f, 0x35b6c9, 0x4f7fe0, 0x9a68d0];

    /// <summary>Adds the trees behind the house. From each, an animal answers a touch that one hears but never sees.</summary>
    public static void AddMenuTrees(this Piece menu)
    {
        menu.AddTree(Tree1, -820, 246, scale: 0.86f, Sounds.Animal.Hen);
        menu.AddTree(Tree2, -640, 240, scale: 0.72f, Sounds.Animal.Chick);
        menu.AddTree(Tree3, -420, 238, scale: 0.92f, Sounds.Animal.Bee);
        menu.AddTree(Tree1, 424, 238, scale: 0.9f, Sounds.Animal.Bird);
        menu.AddTree(Tree3, 640, 240, scale: 0.76f, Sounds.Animal.Owl);
        menu.AddTree(Tree2, 830, 246, scale: 0.9f, Sounds.Animal.Wings);
    }

    public static void AddHouse(this Piece menu)
    {
        menu.Put(House);
        menu.AddPennants();
        menu.AddPetAtWindow();

        // What is behind the other windows. The panes are drawn over it.
        menu.AddOrnament(Lamp, -215, 24).Pressed().Swings(degrees: 16).Sounds(Sounds.Switch.Lamp);
        menu.Put(Icons.BirthdayCake, -240, 152).ScaledToHeight(44);
        menu.AddOrnament(Icons.Teapot, -192, 152, height: 36).Pressed().Hops(height: 20).Sounds(Sounds.Kitchen.Steam);
        menu.AddOrnament(Icons.TeddyBear, 196, 152, height: 58).Pressed().Wobbles().Hops(height: 10).Sounds(Sounds.Toy.Squeak);
        menu.AddOrnament(Icons.Robot, 240, 78, height: 34).Pressed().Shakes().Sounds(Sounds.Toy.Robot);
        menu.Put(Windows);

        foreach (float x in new float[] { -136, 136 })
            menu.AddOrnament(Lantern, x, 20).Pressed().Swings(degrees: 24).Sounds(Sounds.Bell.Jingle).Puffs(Puff.Sparkles, 0, 30);
    }

    /// <summary>Adds the bushes at the lower edge of the picture, with flowers, two toadstools and a snail.</summary>
    public static void AddBorder(this Piece menu)
    {
        menu.Put(Near);
        menu.AddFlowers();
        menu.AddOrnament(Icons.Mushroom, -462, 386, height: 64).Pressed().Wobbles().Sounds(Sounds.Tap.Boing).Puffs(Puff.Dust, 0, -50);
        menu.AddOrnament(Icons.Mushroom, -418, 386, height: 40).Pressed().Wobbles().Sounds(Sounds.Tap.Pop).Puffs(Puff.Dust, 0, -30);
        menu.AddGroup("Snail", 330, 380).CastsShadow(radiusX: 24, radiusY: 4).AddOrnament(Icons.Snail, 0, 0, height: 40).Pressed().Wobbles()
            .Hops(height: 26).Sounds(Sounds.Tap.Plop);
    }

    private static void AddTree(this Piece menu, Picture picture, float x, float y, float scale, SoundAsset animalSound)
    {
        Piece tree = menu.AddGroup("Tree", x, y);
        tree.Put(picture).Scaled(scale);
        tree.TouchArea(0, -250 * scale, 220 * scale, 220 * scale).Pressed().Swings(degrees: 3).Sounds(Sounds.Tap.Rustle)
            .Sounds(animalSound).Puffs(Puff.Leaves, 0, -300 * scale);
    }

    /// <summary>Adds a row of coloured pennants, which hang from the four cords that are drawn on the house.</summary>
    private static void AddPennants(this Piece menu)
    {
        const int CORDS = 4;
        const int PENNANTS_PER_CORD = 4;
        const int PENNANTS = CORDS * PENNANTS_PER_CORD;
        const float ROW_WIDTH = 644; // of all cords together
        const float CORD_SAG = 16; // how much lower a cord is in its middle than at its ends

        for (int i = 0; i < PENNANTS; i++)
        {
            float x = ((i + 0.5f) / PENNANTS - 0.5f) * ROW_WIDTH;
            float positionOnCord = (i % PENNANTS_PER_CORD + 0.5f) / PENNANTS_PER_CORD; // from 0 to 1
            float y = -48 + Board.SagAt(positionOnCord - 0.5f, reach: 0.5f, CORD_SAG);
            int color = i % _rainbow.Length;
            menu.AddOrnament(Pennant, x, y).Tinted(Color.Hex(_rainbow[color]))
                .Pressed().Swings(degrees: 40).Sounds(Sounds.ToyMusic.XylophoneKeys[color]);
        }
    }

    /// <summary>Adds an octopus in the game under the sea, and a cat in the one at home, so that children can tell the two apart.</summary>
    private static void AddPetAtWindow(this Piece menu)
    {
        (Picture pet, SoundAsset voice) = App.IsSea ? (Icons.Octopus, Sounds.Tap.Plop) : (Icons.Cat, Sounds.Animal.Cat);
        menu.AddOrnament(pet, 0, -96, height: 62).TouchArea(0, -36, width: 110, height: 110).Pressed().Wobbles().Hops(height: 12)
            .Sounds(voice).Puffs(Puff.Hearts, 0, -50);
    }

    /// <summary>Adds five flowers on the right, and the same five on the left. Two flowers that match play the same note.</summary>
    private static void AddFlowers(this Piece menu)
    {
        (Picture Picture, float X, float Y, float Height)[] flowers =
        [
            (FlowerWhite, 764, 300, 48), (FlowerPink, 700, 330, 58), (FlowerRed, 664, 370, 42),
            (FlowerYellow, 612, 352, 48), (FlowerWhite, 560, 368, 40),
        ];
        foreach ((int note, (Picture picture, float x, float y, float height)) in flowers.Index())
        {
            foreach (float side in new float[] { -1, 1 })
                menu.AddOrnament(picture, side * x, y, height).Pressed().Spins().Wobbles().Sounds(Sounds.ToyMusic.XylophoneKeys[note]);
        }
    }
}
