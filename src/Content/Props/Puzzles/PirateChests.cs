using Content.Pirates;
using static Content.Pictures.ShipCabin;

namespace Content.Puzzles;

/// <summary>
/// A treasure chest that only its golden key opens. A child can take jewels from it without end, and put other things into it.
/// </summary>
public static class PirateChests
{
    // The names by which the fitting finds the parts.
    private const string CHEST = "Pirate chest";
    private const string LID = "Pirate chest/Lid";
    private const string TREASURE = "Pirate chest/Treasure";
    private const string KEYHOLE = "Pirate chest/Keyhole";
    private const string TOUCH = "Pirate chest/Touch";

    private const float BOTTOM_Y = -58; // pixels: where things lie in the chest
    private const float SHUT_LOCK_Y = -72; // pixels
    private const float OPEN_LOCK_Y = -170; // pixels

    // The middle of the area that takes touches while the key is in the lock, in pixels.
    private const float SHUT_TOUCH_Y = -70;
    private const float OPEN_TOUCH_Y = -40;

    // Sorting orders, back to front. CorvelleFirstPirateChest gives the lid 5 while it is open, behind the treasure, and 11 while it is
    // shut, in front of the box.
    private const int TREASURE_ORDER = 7;
    private const int BOX_ORDER = 9;
    private const int TOUCH_ORDER = 12;
    private const int KEY_ORDER = 13;

    private static readonly Asset<SocketTag> _keyTag = SocketTagValues.DefineTag("PIRATE_KEY");

    private static readonly Fitting _lock = Fitting.AtEachVisit<CorvelleFirstPirateChest>(CHEST, (chest, props) =>
    {
        chest.openedTop = PirateChestLidOpen;
        chest.closedTop = PirateChestLidClosed;
        chest.top = props.Find<SpriteRenderer>(LID);
        chest.spawnerSocket = props.Find<Socket>(TREASURE);
        chest.clickable = props.Find<Clickable>(TOUCH);
        chest.clickableColliderYPos = new Vector2(-Board.Units(SHUT_TOUCH_Y), -Board.Units(OPEN_TOUCH_Y));

        // The lock goes up with the lid. So "bottom" is the lock of a shut chest, and "top" that of an open one.
        chest.keySocket = props.Find<Socket>(KEYHOLE);
        chest.keySocketBottomPos = Board.Offset(0, SHUT_LOCK_Y);
        chest.keySocketTopPos = Board.Offset(0, OPEN_LOCK_Y);
        chest.normalKeySprite = Key;
        chest.bottomKeySprite = KeyInShutLock;
        chest.topKeySprite = KeyInOpenLock;

        chest.openChest = Sounds.Cabin.ChestOpens;
        chest.closeChest = Sounds.Door.LidClose;
    });

    /// <summary>Adds the chest by the middle of its foot.</summary>
    public static void AddPirateChest(this Stage room, float x, float y)
    {
        Piece chest = room.AddFurniture(CHEST, x, y, shadowRadius: 112).FindableAs(CHEST);
        chest.Put(PirateChestLidClosed).FindableAs(LID);
        chest.AddTreasure();
        chest.Put(PirateChestBox).Renderer.SortingOrder = BOX_ORDER;

        // Without the key, the chest only rattles. While the key is in the lock, CorvelleFirstPirateChest switches on a second area in
        // front, which shuts and opens the lid.
        chest.TouchArea(0, -70, width: 190, height: 140).Pressed().Wobbles().Sounds(Sounds.Door.Locked);
        Piece touch = chest.AddGroup("Touch").FindableAs(TOUCH).TouchArea(0, SHUT_TOUCH_Y, width: 190, height: 90);
        touch.GetOrAdd<SortingGroup>().SortingOrder = TOUCH_ORDER;
        touch.Pressed().Wobbles(chest).CountsAsTap();

        Holder keyhole = new(chest.AddGroup("Keyhole", 0, SHUT_LOCK_Y), Board.Box(0, -10, width: 130, height: 150), _keyTag);
        keyhole.GetOrAdd<SortingGroup>().SortingOrder = KEY_ORDER;
        keyhole.ReceivesWithSound(Sounds.Door.Unlock).GivenByFinger.Puffs(Puff.Sparkles, 0, -40);
        keyhole.FindableAs(KEYHOLE);
    }

    /// <summary>Adds a holder for the key of the chest to something or somebody that keeps the key until a child finds it.</summary>
    internal static Holder AddKeyPlace(this Piece keeper, float x, float y) =>
        new Holder(keeper.AddGroup("Key", x, y), Board.Box(0, 0, width: 110, height: 130), _keyTag).ReceivesWithSound(Sounds.Handling.Hang);

    /// <summary>Makes the key of the chest. The caller puts it somewhere.</summary>
    internal static Toy NewKey() =>
        Toy.FromPicture(Key, Stuff.LightMetal).FitsInto(_keyTag).Unlocks().SoundsWhenTapped(Sounds.Magic.Sparkle)
        .KeptOutOf(SocketTagValues.CONTAINER_BAG, SocketTagValues.SANITARY_TRASHCAN).ReturnsHome();

    private static void AddTreasure(this Piece chest)
    {
        Holder inside = chest.AddContainer(0, BOTTOM_Y, width: 150);
        inside.GetOrAdd<SortingGroup>().SortingOrder = TREASURE_ORDER;
        Piece gold = inside.AddGroup("Gold", 0, -BOTTOM_Y).Layers(PirateChestInside);
        gold.GetOrAdd<SortingGroup>().SortingOrder = -1; // behind what a child puts into the chest
        gold.GivesJewels();
        inside.FindableAs(TREASURE).Hidden();
    }
}
