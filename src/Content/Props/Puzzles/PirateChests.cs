using Content.Pirates;
using static Content.Pictures.ShipCabin;

namespace Content.Puzzles;

/// <summary>A chest that only its golden key opens. Its jewels never run out, and there is room for a child's own.</summary>
public static class PirateChests
{
    private const string CHEST = "Pirate chest", LID = "Pirate chest/Lid", TREASURE = "Pirate chest/Treasure";
    private const string KEYHOLE = "Pirate chest/Keyhole", TOUCH = "Pirate chest/Touch";
    private const float BOTTOM = -58, LOCK_SHUT = -72, LOCK_OPEN = -170; // pixels, from its foot
    private const int TREASURE_ORDER = 7, BOX_ORDER = 9, TOUCH_ORDER = 12, KEY_ORDER = 13; // the lid has 5 or 11

    private static readonly Asset<SocketTag> _key = SocketTagValues.DefineTag("PIRATE_KEY");

    internal static readonly Asset<GameObject>
        RedGem = Jewel("red gem", GemRed), BlueGem = Jewel("blue gem", GemBlue), GreenGem = Jewel("green gem", GemGreen);

    private static readonly Asset<GameObject>[] _jewels =
        [RedGem, BlueGem, GreenGem, Jewel("violet gem", GemViolet), Jewel("sun gem", GemSun), Jewel("pearls", Pearls)];

    private static readonly Fitting _lid = Fitting.Of<CorvelleFirstPirateChest>(CHEST, (chest, props) =>
    {
        (chest.openedTop, chest.closedTop) = (PirateChestLidOpen, PirateChestLidClosed);
        chest.top = props.Find<SpriteRenderer>(LID);
        (chest.spawnerSocket, chest.keySocket) = (props.Find<Socket>(TREASURE), props.Find<Socket>(KEYHOLE));
        (chest.keySocketBottomPos, chest.keySocketTopPos) = (Board.Offset(0, LOCK_SHUT), Board.Offset(0, LOCK_OPEN));
        (chest.clickable, chest.clickableColliderYPos) = (props.Find<Clickable>(TOUCH), new Vector2(0.7f, 0.4f));
        (chest.normalKeySprite, chest.bottomKeySprite, chest.topKeySprite) = (Key, KeyInShutLock, KeyInOpenLock);
        (chest.openChest, chest.closeChest) = (Sounds.Cabin.ChestOpens, Sounds.Door.LidClose);
    });

    public static void AddPirateChest(this Stage room, float x, float y)
    {
        Piece chest = room.Stand(CHEST, x, y, shadow: 112).Marked(CHEST);
        chest.Put(PirateChestLidClosed).Marked(LID);
        chest.AddTreasure();
        chest.Put(PirateChestBox).Renderer.SortingOrder = BOX_ORDER;
        chest.TouchArea(0, -70, 190, 140).Pressed().Wobbles().Sounds(Sounds.Door.Locked);

        Piece touch = chest.Thing("Touch").Marked(TOUCH).TouchArea(0, -70, 190, 90);
        touch.Own<SortingGroup>().SortingOrder = TOUCH_ORDER;
        touch.Pressed().Wobbles(chest).CountsAsTap();

        Holder keyhole = new(chest.Thing("Keyhole", 0, LOCK_SHUT), Board.Box(0, -10, 130, 150), _key);
        keyhole.Own<SortingGroup>().SortingOrder = KEY_ORDER;
        keyhole.Sounding(Sounds.Door.Unlock).Given.Puffs(Puff.Sparkles, 0, -40);
        keyhole.Marked(KEYHOLE);
    }

    /// <summary>A place that holds the key of the chest, until a child finds it there.</summary>
    internal static Holder KeyPlace(this Piece keeper, float x, float y) =>
        new Holder(keeper.Thing("Key", x, y), Board.Box(0, 0, 110, 130), _key).Sounding(Sounds.Handle.Hang);

    internal static Toy NewKey() => Toy.Loose(Key, Stuff.LightMetal).Tagged(_key).Unlocks().Says(Sounds.Magic.Sparkle)
        .Untagged(SocketTagValues.CONTAINER_BAG, SocketTagValues.SANITARY_TRASHCAN).StaysInItsPlace();

    /// <summary>Whatever a finger takes from the gold, there is more.</summary>
    internal static void GivesJewels(this Piece gold) => gold.Dispenses(_jewels).Wobbles().Puffs(Puff.Sparkles, 0, -100);

    private static void AddTreasure(this Piece chest)
    {
        Holder inside = chest.Container(0, BOTTOM, width: 150);
        inside.Own<SortingGroup>().SortingOrder = TREASURE_ORDER;
        Piece gold = inside.Thing("Gold", 0, -BOTTOM).Layers(PirateChestInside);
        gold.Own<SortingGroup>().SortingOrder = -1; // behind what a child puts there
        gold.GivesJewels();
        inside.Marked(TREASURE).Hidden();
    }

    private static Asset<GameObject> Jewel(string name, Picture picture) => Toy.Template($"Pirate chest/{name}",
        () => Toy.Loose(picture, Stuff.Glass).Says(Sounds.Magic.Sparkle));
}
