using Content.Lights;
using Content.Plants;
using static Content.Pictures.Garden;
using Camp = Content.Pictures.Campsite;

namespace Content.Household;

/// <summary>A fire: while it burns, it takes a thing, and then all that was in that, one by one, and flares up. All comes back.</summary>
public static class CampFires
{
    private const string FLAME = "Flame";
    private const float FLARE = 1.5f; // of its size
    private const float FLARES_FOR = 6; // seconds

    private static readonly Bitten _bitten = new(MarshmallowStick, Camp.MarshmallowWhite, Camp.MarshmallowGolden, Camp.MarshmallowBurnt);

    private static readonly Puff _sparks =
        new("Fire's sparks", new(Camp.FireSpark) { Count = 1, Size = 0.2f, Speed = 1.1f, Seconds = 1.6f, Fan = 30 });

    public static void AddCampFire(this Stage room, float x, float y)
    {
        Piece fire = room.Stand("Camp fire", x, y, shadow: 90).Layers(CampFireLogs);
        fire.Burns(fire.Put(CampFireEmbers, 0, -26).Glowing(), -26, CampFireFlame1, CampFireFlame2, CampFireFlame3);
    }

    /// <summary>Adds a larger one, in a ring of stones.</summary>
    public static void AddStoneFire(this Stage room, float x, float y)
    {
        Piece fire = room.Stand("Stone fire", x, y, shadow: 110);
        Piece glow = fire.Put(Pictures.LivingRoom.LampLight, 0, -66).Scaled(1.1f).Glowing().OfLight();
        fire.Layers(Camp.FireBack, Camp.FireLogs);
        fire.Burns(embers: null, 0, Camp.Fire1, Camp.Fire2, Camp.Fire3).Shows(glow).Streams(_sparks, 0, -150, perSecond: 1.5f);
        fire.Put(Camp.FireFront);
    }

    /// <summary>To roast over it.</summary>
    public static Toy NewMarshmallows() =>
        Toy.Loose(MarshmallowStick, Stuff.Wood).Mirrored().Bites(Bitten.PicturesOf(MarshmallowStick)).Roasts(-34, -13);

    /// <summary>One on a long stick, which turns golden over the fire, and then black.</summary>
    public static Toy NewMarshmallow(bool pointsLeft)
    {
        const float TIP_X = 98;
        const float TIP_Y = -60;
        float tip = pointsLeft ? -TIP_X : TIP_X;

        Toy stick = new("Marshmallow", Stuff.Wood, look =>
        {
            look.Put(Camp.MarshmallowWhite, TIP_X, TIP_Y);
            look.Put(Camp.MarshmallowStick).Renderer.SortingOrder = -1;
        });
        if (pointsLeft) stick.Mirrored();
        stick.Bites(Bitten.PicturesOf(Camp.MarshmallowWhite)).Cooks(Camp.MarshmallowGolden, Camp.MarshmallowBurnt)
            .Roasts(tip, TIP_Y);

        DraggableInteractionsCustomizer roasting = stick.Root.GetOrAdd<DraggableInteractionsCustomizer>();
        roasting.useSnapModule = false;
        roasting.raycastOffset = Board.Offset(tip, TIP_Y).WithZ(0);
        return stick;
    }

    // It steams from its tip.
    private static Toy Roasts(this Toy stick, float tipX, float tipY)
    {
        stick.ReactsOver(FLAME, tilt: -15, Sounds.Kitchen.Sizzle, Puff.Steam, tipX, tipY - 20);
        FoodItem food = stick.Root.GetOrAdd<FoodItem>();
        DraggableInteractionsCustomizer roasting = stick.Root.GetOrAdd<DraggableInteractionsCustomizer>();
        roasting.started.Wire(food.StartCooking);
        roasting.ended.Wire(food.StopCooking);
        return stick;
    }

    private static Switch Burns(this Piece fire, Piece? embers, float flamesY, params Picture[] flames)
    {
        Piece burning = fire.Thing("Burning");
        fire.AtNight().Shows(burning.Light(0, -60));
        Piece flare = burning.Put(flames[0], 0, flamesY).Scaled(FLARE).Glowing().IgnoredByFingers();
        Piece flame = burning.Put(flames[0], 0, flamesY).Glowing();
        Switch lit = fire.Switch(isOn: true);
        fire.TouchArea(0, -50, 170, 130).Pressed().Flips(lit).Wobbles();

        lit.Kindled(0, -50, 170, 130).TurnsOn(lit);
        burning.Lure(Soils.SOIL, 0, -150, 200, 300).GetsWet().TurnsOff(lit);
        burning.Lure(FLAME, 0, -150, 130, 110);
        Holder inside = burning.Bin(0, -30, 110, reach: 80);
        inside.GetOrAdd<SocketDestroyOnReceive>().destroyInstant = false;
        Switch flaring = fire.Switch().Shows(flare).Flickers(flare, 0.1f, flames);
        flaring.Lasts(FLARES_FOR);
        inside.Given.Sounds(Sounds.House.Ignite).Puffs(Puff.Sparkles, 0, -60).TurnsOn(flaring);

        lit.Shows(burning).Flickers(flame, 0.14f, flames).Loops(Sounds.House.Fire);
        if (embers is not null) lit.Hides(embers);
        lit.TurnedOn.Sounds(Sounds.House.Ignite);
        lit.TurnedOff.Sounds(Sounds.House.BlowOut).Puffs(Puff.Steam, 0, -50);
        return lit;
    }
}
