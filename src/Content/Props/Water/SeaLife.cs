using static Content.Pictures.Harbour;

namespace Content.Water;

/// <summary>What lives in the sea. There is always one of each kind: another comes when one was carried away.</summary>
public static class SeaLife
{
    private const float FUNNY_FOR = 1; // seconds

    /// <summary>By this, waters, rods and nets know a fish.</summary>
    public static readonly Asset<KeyTag> Fish = Tags.DefineKind("Fish");

    /// <summary>Where fish swim.</summary>
    public static readonly Asset<SocketTag> OpenWater = SocketTagValues.DefineTag("OPEN_WATER");

    /// <summary>Where shells lie.</summary>
    public static readonly Asset<SocketTag> SeaBed = SocketTagValues.DefineTag("SEA_BED");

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
        NewFish(10, Boot, Boot, Bait.Bread, foot: 40), // somebody's old one
    ];

    public static readonly Asset<GameObject>[] Shells =
    [
        NewShell(1, SeaFinds.CoralStarfish), NewShell(2, SeaFinds.PinkShell), NewShell(3, SeaFinds.YellowStarfish),
        NewShell(4, SeaFinds.BlueShell), NewShell(5, SeaFinds.VioletStarfish), NewShell(6, SeaFinds.OrangeShell),
        NewShell(7, SeaFinds.CreamShell),
    ];

    private static readonly Stuff _slippery = new(SoundManager.DefaultDropSounds.Food, Sounds.Water.Bubbles);

    private static Asset<GameObject> NewFish(int kind, Picture picture, Picture funny, Bait bait, float foot = 0) =>
        Template(picture, kind, () =>
        {
            var fish = new Toy(picture.Value.Name, _slippery, look => look.Put(picture, 0, foot));
            fish.Tagged(OpenWater).LikesBait(bait);
            fish.Root.Add<DataHolderKeyTag>().values = [Fish];

            // In the water a finger cannot take it, but it turns round with another face.
            Piece look = fish.FirstPicture.TouchArea(0, -foot, 130, 100);
            SpriteRenderer face = look.Renderer;
            look.Clickable.clickableCollider.IsEnabled = false;
            look.Pressed().Sounds(Sounds.Water.Bubbles).Puffs(Puff.Bubbles);
            foreach (Moment surprise in new Moment[] { look.Pressed(), fish.Tapped, fish.PickedUp })
            {
                surprise.Event.WireSet(() => face.Sprite, funny.Value);
                surprise.After(FUNNY_FOR).Event.WireSet(() => face.Sprite, picture.Value);
            }
            look.AfterLoad().Event.WireSet(() => face.Sprite, picture.Value);
            return fish;
        });

    private static Asset<GameObject> NewShell(int kind, ToyKind shell) => Template(shell.Look, kind, () => shell.New().Tagged(SeaBed));

    private static Asset<GameObject> Template(Picture picture, int kind, Func<Toy> make) =>
        Toy.Template($"Sea/{picture.Path}", () =>
        {
            Toy thing = make();
            thing.Root.Add<DataHolderInt>().values = [kind];
            return thing.VanishesLater();
        });
}
