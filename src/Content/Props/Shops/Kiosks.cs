using Content.Cooking;
using Content.Household;
using static Content.Pictures.Playground;

namespace Content.Shops;

/// <summary>A bear's kiosk, where the sweets never run out.</summary>
public static class Kiosks
{
    private const float SHUTTER_WAY = 220;
    private const float COUNTER = -122;
    private const string SHUTTER = "Kiosk shutter";
    private const string IS_SHUT = "Kiosk is shut";
    private const string MOUTH = "Kiosk's bear";

    private static readonly Fitting _memory = new(IS_SHUT, TieToShutter);
    private static readonly Asset<GameObject> _lollipop = Foods.Lollipop.Template("Kiosk/lollipop");
    private static readonly Asset<GameObject> _popcorn = Foods.Popcorn.Template("Kiosk/popcorn");
    private static readonly Asset<GameObject> _juice =
        Toy.Template("Kiosk/juice", () => Beverages.BeverageBox.New().Holds(Drinks.OrangeJuice));

    private static readonly ShelfWare[] _shelves =
    [
        new("candy", Foods.Candy, -138, -295), new("chocolate", Foods.ChocolateBar, -88, -295),
        new("cookie", Foods.Cookie, 88, -295), new("cupcake", Foods.Cupcake, 138, -295),
        new("apple", Foods.RedApple, -140, -219), new("tangerine", Foods.Tangerine, -94, -219),
        new("pretzel", Foods.Pretzel, 94, -219), new("banana", Foods.Banana, 140, -219),
    ];

    /// <summary>A touch on the awning lets the shutter down. At the third knock it goes up, and wakes the bear.</summary>
    public static void AddKiosk(this Backdrop scenery, float x, float y)
    {
        Piece kiosk = scenery.Thing("Kiosk", x, y).Shadow(190, 11).IgnoredByLamps();
        Piece inside = kiosk.Thing("Inside").Layers(KioskBack);
        inside.LampInside(-300);
        foreach (ShelfWare ware in _shelves) ware.AddTo(inside);
        Piece bear = inside.Thing("Bear", 0, -104);

        Piece opening = kiosk.Thing("Opening");
        Piece shutter = opening.Joint("Shutter", 0, -SHUTTER_WAY).FindableAs(SHUTTER);
        opening.MasksTo(KioskShutterClosed);
        shutter.Put(KioskShutterClosed).Masked();

        CorvelleFirstCounter counter = shutter.Add<CorvelleFirstCounter>();
        counter.door = shutter.Transform;
        counter.doorPos = shutter.Transform.LocalXY;
        counter.index = CorvelleFirstCounter.OPEN_INDEX;
        counter.openSound = Sounds.Magic.Surprise;
        counter.closeSound = Sounds.Door.Sliding;
        counter.leftHand = bear.Thing("Left shoulder", 48, -74).Turned(35).Put(KioskBearPaw).Transform;
        counter.rightHand = bear.Thing("Right shoulder", -48, -74).Turned(145).Put(KioskBearPaw).Transform;
        counter.eyeSpriteRenderer = bear.Layers(KioskBear).Put(KioskBearEyes).Renderer;
        bear.TouchArea(0, -110, 130, 200).Pressed().Hops(height: 18).Sounds(Sounds.Voice.Baby.Giggle).Puffs(Puff.Hearts, 0, -190);

        kiosk.Layers(KioskFront).Eaves(-190, 190, -366).SnowCap(-186, -50, -468).SnowCap(50, 186, -468);
        shutter.Pressed().Wobbles(kiosk).Sounds(Sounds.Door.Knock);
        kiosk.Thing("Front", 0, -58).TouchArea(0, 0, 390, 116).Pressed().Wobbles(kiosk).Sounds(Sounds.Tap.Wood);
    }

    public static void AddKioskCounter(this Stage room, float x, float y)
    {
        Piece counter = room.Stand("Kiosk counter", x, y + 2);
        counter.Refills(-156, COUNTER, _lollipop);
        counter.Refills(-100, COUNTER, _popcorn);
        counter.Refills(156, COUNTER, _juice);
        counter.Sells(0, COUNTER, width: 160, _lollipop, _popcorn, _juice);
        counter.Shelf(-196, 196, COUNTER).Toy(HouseholdThings.BellhopBell, 96);
        counter.AddMouth(0, -276, width: 130, height: 80).WithoutPreview().FindableAs(MOUTH); // the bear's
        counter.Joint("Shut").FindableAs(IS_SHUT).Hidden();
    }

    // The shutter is scenery, so a part of the saved counter remembers for it whether it is down.
    private static void TieToShutter(Fittings props)
    {
        if (Fittings.ReferenceTo(SHUTTER).GameObject is not { } shutter) return;

        GameObject shut = props.Find<Transform>(IS_SHUT).GameObject;
        GameObject? mouth = props.Has(MOUTH) ? props.Find<Transform>(MOUTH).GameObject : null;
        CorvelleFirstCounter counter = shutter.GetRequiredComponent<CorvelleFirstCounter>();
        if (shut.IsActiveSelf)
        {
            counter.index = 0;
            counter.door.LocalXY = Vector2.Zero;
        }
        mouth?.IsActiveSelf = !shut.IsActiveSelf;
        shutter.GetRequiredComponent<Clickable>().onPointerUp += _ =>
        {
            shut.IsActiveSelf = counter.index != CorvelleFirstCounter.OPEN_INDEX;
            mouth?.IsActiveSelf = !shut.IsActiveSelf;
        };
    }

    /// <summary>It stays on its shelf, and puts one like it into each finger.</summary>
    private sealed class ShelfWare(string name, ToyKind kind, float x, float y)
    {
        private readonly Asset<GameObject> _template = kind.Template($"Kiosk/{name}");

        public void AddTo(Piece kiosk)
        {
            Piece ware = kiosk.Thing(name, x, y);
            ware.Put(kind.Look).High(kind.Height);
            ware.Dispenses(_template).Wobbles();
        }
    }
}
