using Content.Lights;
using Content.Plants;
using static Content.Pictures.Garden;
using Camp = Content.Pictures.Campsite;

namespace Content.Household;

/// <summary>
/// Fires in the open, and marshmallows to roast over them. A touch lights a fire, or puts it out. A burning fire takes whatever is put into
/// it, and flares up. If that is a basket, the things in it burn one by one. Everything that burns comes back later, where it was at first.
/// </summary>
public static class CampFires
{
    private const string FLAME = "Flame"; // the name of the lure over a fire, by which things to roast notice the flames

    // Pixels. Fingers, matches and candles touch the fire itself, while food and water are held over it.
    private const float MIDDLE_Y = -50;
    private const float TOUCH_WIDTH = 170;
    private const float TOUCH_HEIGHT = 130;
    private const float OVER_FIRE_Y = -150;

    private const float FLARE_SCALE = 1.5f; // of a flaring flame, compared to a quiet one
    private const float FLARE_SECONDS = 6;

    private static readonly Puff _sparks =
        new("Fire's sparks", new(Camp.FireSpark) { Count = 1, Size = 0.2f, Speed = 1.1f, Seconds = 1.6f, SpreadDegrees = 30 });

    /// <summary>Adds a small fire of a few logs, with its foot at this position.</summary>
    public static void AddCampFire(this Stage room, float x, float y)
    {
        Piece fire = room.AddFurniture("Camp fire", x, y, shadowRadius: 90).Layers(CampFireLogs);
        fire.AddFlames(fire.Put(CampFireEmbers, 0, -26).Glowing(), flamesY: -26, CampFireFlame1, CampFireFlame2, CampFireFlame3);
    }

    /// <summary>Adds a larger fire in a ring of stones, with its foot at this position.</summary>
    public static void AddStoneFire(this Stage room, float x, float y)
    {
        Piece fire = room.AddFurniture("Stone fire", x, y, shadowRadius: 110);
        Piece glow = fire.Put(Pictures.LivingRoom.LampLight, 0, -66).Scaled(1.1f).Glowing().MadeOfLight();
        fire.Layers(Camp.FireBack, Camp.FireLogs);
        fire.AddFlames(embers: null, flamesY: 0, Camp.Fire1, Camp.Fire2, Camp.Fire3)
            .Shows(glow).Streams(_sparks, 0, OVER_FIRE_Y, perSecond: 1.5f);
        fire.Put(Camp.FireFront); // in front of the flames
    }

    /// <summary>Makes a short stick with several marshmallows, to roast over a fire.</summary>
    public static Toy NewMarshmallows() =>
        Toy.FromPicture(MarshmallowStick, Stuff.Wood).Mirrored().ChangesAtEachBite(BittenPictures.StagesOf(MarshmallowStick))
            .Roasts(tipX: -34, tipY: -13);

    /// <summary>Makes a long stick with one marshmallow, which turns golden over a fire, and then black.</summary>
    /// <param name="pointsLeft">Whether the marshmallow is at the left end of the stick.</param>
    public static Toy NewMarshmallow(bool pointsLeft)
    {
        // The marshmallow on a stick that points right, in pixels from the pivot. The stick is built like that, and then mirrored.
        const float TIP_X = 98;
        const float TIP_Y = -60;
        float finalTipX = pointsLeft ? -TIP_X : TIP_X;

        Toy stick = new("Marshmallow", Stuff.Wood, look =>
        {
            look.Put(Camp.MarshmallowWhite, TIP_X, TIP_Y);
            look.Put(Camp.MarshmallowStick).Renderer.SortingOrder = -1;
        });
        if (pointsLeft) stick.Mirrored();
        stick.ChangesAtEachBite(BittenPictures.StagesOf(Camp.MarshmallowWhite)).Cooks(Camp.MarshmallowGolden, Camp.MarshmallowBurnt)
            .Roasts(finalTipX, TIP_Y);

        // The marshmallow roasts wherever it is over the flames, instead of slipping to their middle.
        DraggableInteractionsCustomizer roasting = stick.Root.GetOrAdd<DraggableInteractionsCustomizer>();
        roasting.useSnapModule = false;
        roasting.raycastOffset = Board.Offset(finalTipX, TIP_Y).WithZ(0);
        return stick;
    }

    /// <summary>Makes food on a stick cook while its tip is held over a fire. Steam then rises from the tip.</summary>
    /// <param name="tipX">Where the tip is, in pixels from the pivot. If the stick is mirrored, this is where the tip is then.</param>
    private static Toy Roasts(this Toy stick, float tipX, float tipY)
    {
        float steamY = tipY - 20; // just above the tip
        stick.TiltsOverLure(FLAME, tilt: -15, Sounds.Kitchen.Sizzle, Puff.Steam, tipX, steamY);
        FoodItem food = stick.Root.GetOrAdd<FoodItem>();
        DraggableInteractionsCustomizer roasting = stick.Root.GetOrAdd<DraggableInteractionsCustomizer>();
        roasting.started.Wire(food.StartCooking);
        roasting.ended.Wire(food.StopCooking);
        return stick;
    }

    /// <summary>Adds the flames to a fire, and everything that fingers, water and other things do to it.</summary>
    /// <param name="embers">Shown while the fire is out. Null if there are none.</param>
    /// <param name="flamesY">Height of the flames' foot.</param>
    /// <returns>A switch that is on while the fire burns.</returns>
    private static Switch AddFlames(this Piece fire, Piece? embers, float flamesY, params Picture[] flames)
    {
        Piece burning = fire.AddGroup("Burning"); // everything that is there only while the fire burns
        fire.AtNight().Shows(burning.AddLight(0, -60));
        Piece flare = burning.Put(flames[0], 0, flamesY).Scaled(FLARE_SCALE).Glowing().IgnoredByFingers();
        Piece flame = burning.Put(flames[0], 0, flamesY).Glowing();
        Switch lit = fire.AddSwitch(isOn: true);
        fire.TouchArea(0, MIDDLE_Y, TOUCH_WIDTH, TOUCH_HEIGHT).Pressed().Flips(lit).Wobbles();

        lit.Kindled(0, MIDDLE_Y, TOUCH_WIDTH, TOUCH_HEIGHT).TurnsOn(lit);
        burning.AddLure(Soils.WATERING_LURE, 0, OVER_FIRE_Y, width: 200, height: 300).GetsWet().TurnsOff(lit);
        burning.AddLure(FLAME, 0, OVER_FIRE_Y, width: 130, height: 110);
        fire.TakesThings(burning, flare, flames);

        lit.Shows(burning).Animates(flame, secondsEach: 0.14f, flames).Loops(Sounds.House.Fire);
        if (embers is not null) lit.Hides(embers);
        lit.TurnedOn.Sounds(Sounds.House.Ignite);
        lit.TurnedOff.Sounds(Sounds.House.BlowOut).Puffs(Puff.Steam, 0, MIDDLE_Y);
        return lit;
    }

    /// <summary>Makes the flames take whatever is put into them, and flare up for a while.</summary>
    /// <param name="burning">What is there only while the fire burns. So a fire that is out takes nothing.</param>
    /// <param name="flare">The picture of the flames while they flare up.</param>
    private static void TakesThings(this Piece fire, Piece burning, Piece flare, Picture[] flames)
    {
        Holder inside = burning.AddBin(0, -30, width: 110, reachAbove: 80);
        inside.GetOrAdd<SocketDestroyOnReceive>().destroyInstant = false; // what is in a basket burns one by one
        Switch flaring = fire.AddSwitch().Shows(flare).Animates(flare, secondsEach: 0.1f, flames);
        flaring.TurnsOffAfter(FLARE_SECONDS);
        inside.GivenByFinger.Sounds(Sounds.House.Ignite).Puffs(Puff.Sparkles, 0, -60).TurnsOn(flaring);
    }
}
