using Content.Cooking;
using Content.Household;
using static Content.Pictures.Playground;

namespace Content.Shops;

/// <summary>
/// A kiosk in which a bear sells sweets and drinks that never run out. The kiosk is scenery and the counter in front of it is furniture, so
/// a place adds both.
/// </summary>
public static class Kiosks
{
    private const float SHUTTER_HEIGHT = 220; // pixels that the shutter moves up
    private const float COUNTER_Y = -122;

    // The names by which parts of the kiosk and the counter are found.
    private const string SHUTTER = "Kiosk shutter";
    private const string IS_SHUT = "Kiosk is shut";
    private const string MOUTH = "Kiosk's bear";

    private static readonly Fitting _shutterMemory = new(IS_SHUT, RememberShutter); // the game finds this field at each visit

    private static readonly Asset<GameObject> _lollipop = Foods.Lollipop.Template("Kiosk/lollipop");
    private static readonly Asset<GameObject> _popcorn = Foods.Popcorn.Template("Kiosk/popcorn");
    private static readonly Asset<GameObject> _juice =
        Toy.Template("Kiosk/juice", () => Beverages.BeverageBox.New().Holds(Drinks.OrangeJuice));

    private static readonly ShelfWare[] _shelfWares =
    [
        new("candy", Foods.Candy, -138, -295), new("chocolate", Foods.ChocolateBar, -88, -295),
        new("cookie", Foods.Cookie, 88, -295), new("cupcake", Foods.Cupcake, 138, -295),
        new("apple", Foods.RedApple, -140, -219), new("tangerine", Foods.Tangerine, -94, -219),
        new("pretzel", Foods.Pretzel, 94, -219), new("banana", Foods.Banana, 140, -219),
    ];

    /// <summary>
    /// Adds the kiosk itself, with its foot at this position. A touch on the awning shuts it. At the third knock on the shutter, the bear
    /// opens again: see <see cref="CorvelleFirstCounter"/>. The parts are drawn in this order, from back to front.
    /// </summary>
    public static void AddKiosk(this Backdrop scenery, float x, float y)
    {
        Piece kiosk = scenery.AddGroup("Kiosk", x, y).CastsShadow(radiusX: 190, radiusY: 11).IgnoredByLamps();
        Piece inside = kiosk.AddGroup("Inside").Layers(KioskBack);
        inside.AddLampInside(-300);
        foreach (ShelfWare ware in _shelfWares) ware.AddTo(inside);
        Piece bear = inside.AddGroup("Bear", 0, -104);

        Piece shutter = kiosk.AddShutter();
        CorvelleFirstCounter knocking = shutter.Add<CorvelleFirstCounter>(); // counts knocks, and has nothing to do with the shop's counter
        knocking.door = shutter.Transform;
        knocking.doorPos = shutter.Transform.LocalXY;
        knocking.index = CorvelleFirstCounter.OPEN_INDEX;
        knocking.openSound = Sounds.Magic.Surprise;
        knocking.closeSound = Sounds.Door.Sliding;
        knocking.AddBody(bear);

        kiosk.Layers(KioskFront).AddEaves(left: -190, right: 190, y: -366)
            .AddSnowOnEdge(left: -186, right: -50, y: -468)
            .AddSnowOnEdge(left: 50, right: 186, y: -468);
        shutter.Pressed().Wobbles(kiosk).Sounds(Sounds.Door.Knock);
        kiosk.AddGroup("Front", 0, -58).TouchArea(0, 0, width: 390, height: 116).Pressed().Wobbles(kiosk).Sounds(Sounds.Tap.Wood);
    }

    /// <summary>Adds the counter of the kiosk at the same position. The bear eats what is let go on its mouth.</summary>
    public static void AddKioskCounter(this Stage room, float x, float y)
    {
        Piece counter = room.AddFurniture("Kiosk counter", x, y + 2);
        counter.AddRefillingSpot(-156, COUNTER_Y, _lollipop);
        counter.AddRefillingSpot(-100, COUNTER_Y, _popcorn);
        counter.AddRefillingSpot(156, COUNTER_Y, _juice);
        counter.Sells(0, COUNTER_Y, width: 160, _lollipop, _popcorn, _juice);
        counter.AddShelf(left: -196, right: 196, COUNTER_Y).AddToy(HouseholdThings.BellhopBell, 96);
        counter.AddMouth(0, -276, width: 130, height: 80).WithoutPreview().FindableAs(MOUTH);
        counter.AddPivot("Shut").FindableAs(IS_SHUT).Hidden();
    }

    /// <summary>Adds the shutter, which is open and so out of sight above the opening.</summary>
    private static Piece AddShutter(this Piece kiosk)
    {
        Piece opening = kiosk.AddGroup("Opening");
        Piece shutter = opening.AddPivot("Shutter", 0, -SHUTTER_HEIGHT).FindableAs(SHUTTER);
        opening.WithMask(KioskShutterClosed);
        shutter.Put(KioskShutterClosed).ClippedToMask();
        return shutter;
    }

    /// <summary>Adds the pictures of the bear, and tells the component which of them it moves.</summary>
    /// <param name="bear">An empty part. The bear faces us, so its left hand is on the right.</param>
    private static void AddBody(this CorvelleFirstCounter knocking, Piece bear)
    {
        knocking.leftHand = bear.AddGroup("Left shoulder", 48, -74).Turned(35).Put(KioskBearPaw).Transform;
        knocking.rightHand = bear.AddGroup("Right shoulder", -48, -74).Turned(145).Put(KioskBearPaw).Transform;
        knocking.eyeSpriteRenderer = bear.Layers(KioskBear).Put(KioskBearEyes).Renderer;
        bear.TouchArea(0, -110, width: 130, height: 200).Pressed().Hops(height: 18).Sounds(Sounds.Voice.Baby.Giggle)
            .Puffs(Puff.Hearts, 0, -190);
    }

    /// <summary>
    /// Makes the kiosk stay shut from one visit to the next. The shutter is scenery, which is never saved. So an empty part of the counter,
    /// which is saved, is active while the shutter is down.
    /// </summary>
    private static void RememberShutter(FindableObjects props)
    {
        if (FindableObjects.ReferenceTo(SHUTTER).GameObject is not { } shutter) return;

        GameObject isShut = props.Find<Transform>(IS_SHUT).GameObject;
        GameObject? mouth = props.Has(MOUTH) ? props.Find<Transform>(MOUTH).GameObject : null;
        CorvelleFirstCounter knocking = shutter.GetRequiredComponent<CorvelleFirstCounter>();
        if (isShut.IsActiveSelf)
        {
            knocking.index = 0; // no knock yet
            knocking.door.LocalXY = Vector2.Zero;
        }
        Remember(isShut.IsActiveSelf);

        // The shutter moves when a finger comes down, so its new state is known when the finger goes up.
        shutter.GetRequiredComponent<Clickable>().onPointerUp += _ => Remember(knocking.index != CorvelleFirstCounter.OPEN_INDEX);

        void Remember(bool shut)
        {
            isShut.IsActiveSelf = shut;
            mouth?.IsActiveSelf = !shut; // nobody can feed the bear through the shutter
        }
    }

    /// <summary>A ware on a shelf behind the bear. It stays there, and each touch gives the child another one like it.</summary>
    private sealed class ShelfWare(string name, ToyKind kind, float x, float y)
    {
        private readonly Asset<GameObject> _template = kind.Template($"Kiosk/{name}");

        public void AddTo(Piece kiosk)
        {
            Piece ware = kiosk.AddGroup(name, x, y);
            ware.Put(kind.Look).ScaledToHeight(kind.Height);
            ware.Dispenses(_template).Wobbles();
        }
    }
}
