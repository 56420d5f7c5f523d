using static Content.Pictures.Harbour;

namespace Content.Water;

/// <summary>Fish that swim in the sea, and shells that lie on its bed. <see cref="Seas"/> puts them there.</summary>
public static class SeaLife
{
    private const float FUNNY_FACE_SECONDS = 1;

    /// <summary>The tag by which the sea, fishing rods and nets know a fish. Shells have none, since they neither swim nor bite.</summary>
    public static readonly Asset<KeyTag> Fish = Tags.DefineKind("Fish");

    /// <summary>The tag of water in which fish swim.</summary>
    public static readonly Asset<SocketTag> OpenWater = SocketTagValues.DefineTag("OPEN_WATER");

    /// <summary>The tag of the sea bed, on which shells lie.</summary>
    public static readonly Asset<SocketTag> SeaBed = SocketTagValues.DefineTag("SEA_BED");

    /// <summary>A template of each kind of fish.</summary>
    public static readonly Asset<GameObject>[] Fishes =
    [
        NewFish(1, FishClownfish, FishClownfishFunny, Bait.Worm),
        NewFish(2, FishTang, FishTangFunny, Bait.Shrimp),
        NewFish(3, FishSardine, FishSardineFunny, Bait.Bread),
        NewFish(4, FishRosefish, FishRosefishFunny, Bait.Weed),
        NewFish(5, FishPuffer, FishPufferFunny, Bait.Shrimp),
        NewFish(6, FishGoldfish, FishGoldfishFunny, Bait.Bread),
        NewFish(7, FishAngelfish, FishAngelfishFunny, Bait.Weed),
        NewFish(8, FishPlaice, FishPlaiceFunny, Bait.Worm),
        NewFish(9, FishLanternfish, FishLanternfishFunny, Bait.Shrimp),
        NewFish(10, Boot, Boot, Bait.Bread, pictureY: 40), // an old boot, which is caught like a fish
    ];

    /// <summary>A template of each kind of shell and starfish.</summary>
    public static readonly Asset<GameObject>[] Shells =
    [
        NewShell(1, SeaFinds.CoralStarfish), NewShell(2, SeaFinds.PinkShell), NewShell(3, SeaFinds.YellowStarfish),
        NewShell(4, SeaFinds.BlueShell), NewShell(5, SeaFinds.VioletStarfish), NewShell(6, SeaFinds.OrangeShell),
        NewShell(7, SeaFinds.CreamShell),
    ];

    private static readonly Stuff _slippery = new(SoundManager.DefaultDropSounds.Food, Sounds.Water.Bubbles);

    /// <param name="kind">
    /// The number by which the sea knows the kind. It is saved, and so never changes. A shell may have the number of a fish, since the sea
    /// counts them apart.
    /// </param>
    /// <param name="funny">The same fish with a funny face, which it makes when it is touched. The boot has only one picture.</param>
    /// <param name="bait">What this kind likes.</param>
    /// <param name="pictureY">Pixels by which the picture is moved down in the toy.</param>
    private static Asset<GameObject> NewFish(int kind, Picture picture, Picture funny, Bait bait, float pictureY = 0) =>
        NewTemplate(picture, kind, () =>
        {
            var fish = new Toy(picture.Value.Name, _slippery, look => look.Put(picture, 0, pictureY));
            fish.FitsInto(OpenWater).LikesBait(bait);
            fish.Root.Add<DataHolderKeyTag>().values = [Fish];

            // No finger can take a fish that swims. Its picture answers touches instead: Talloway15FishMovement enables this area when the
            // fish comes into the water, and disables it when the fish is caught.
            Piece look = fish.FirstPicture.TouchArea(0, -pictureY, width: 130, height: 100);
            look.Clickable.clickableCollider.IsEnabled = false;
            look.Pressed().Sounds(Sounds.Water.Bubbles).Puffs(Puff.Bubbles);
            fish.MakesFunnyFace(look, picture, funny);
            return fish;
        });

    /// <summary>Makes a fish show its funny face for a while when it is touched in the water, tapped, or picked up.</summary>
    private static void MakesFunnyFace(this Toy fish, Piece look, Picture usual, Picture funny)
    {
        SpriteRenderer face = look.Renderer;
        foreach (Moment surprise in new Moment[] { look.Pressed(), fish.Tapped, fish.PickedUp })
        {
            surprise.Event.WireSet(() => face.Sprite, funny.Value);
            surprise.After(FUNNY_FACE_SECONDS).Event.WireSet(() => face.Sprite, usual.Value);
        }
        look.AfterLoad().Event.WireSet(() => face.Sprite, usual.Value); // the fish may have been saved with its funny face
    }

    private static Asset<GameObject> NewShell(int kind, ToyKind shell) =>
        NewTemplate(shell.Look, kind, () => shell.New().FitsInto(SeaBed));

    private static Asset<GameObject> NewTemplate(Picture picture, int kind, Func<Toy> make) =>
        Toy.Template($"Sea/{picture.Path}", () =>
        {
            Toy thing = make();
            thing.Root.Add<DataHolderInt>().values = [kind]; // by this, the sea finds out which kinds are missing
            return thing.VanishesLater();
        });
}
