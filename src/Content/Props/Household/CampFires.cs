using Framework.Extensions;
using static Content.Pictures.Garden;

namespace Content.Household;

/// <summary>A fire: while it burns, it takes a thing, and then all that was in that, one by one. All of it comes back.</summary>
public static class CampFires
{
    private const string FLAME = "Flame";

    private static readonly Bitten _bitten = new(MarshmallowStick);

    public static void AddCampFire(this Stage room, float x, float y)
    {
        Piece fire = room.Stand("Camp fire", x, y, shadow: 90).Layers(CampFireLogs);
        Piece embers = fire.Put(CampFireEmbers, 0, -26).Glowing(), burning = fire.Thing("Burning");
        fire.AtNight().Shows(burning.Light(0, -60));
        Piece flame = burning.Put(CampFireFlame1, 0, -26).Glowing();
        Switch lit = fire.Switch(isOn: true);
        fire.TouchArea(0, -50, 170, 130).Pressed().Flips(lit).Wobbles();

        burning.Lure(FLAME, 0, -150, 130, 110);
        Holder flames = burning.Bin(0, -30, 110, reach: 80);
        flames.Own<SocketDestroyOnReceive>().destroyInstant = false;
        flames.Given.Sounds(Sounds.House.Ignite).Puffs(Puff.Sparkles, 0, -60);

        lit.Shows(burning).Hides(embers)
            .Flickers(flame, 0.14f, CampFireFlame1, CampFireFlame2, CampFireFlame3).Loops(Sounds.House.Fire);
        lit.TurnedOn.Sounds(Sounds.House.Ignite);
        lit.TurnedOff.Sounds(Sounds.House.BlowOut).Puffs(Puff.Steam, 0, -50);
    }

    /// <summary>To roast over it.</summary>
    public static Toy NewMarshmallows()
    {
        Toy stick = Toy.Loose(MarshmallowStick, Stuff.Wood).Mirrored().Bites(Bitten.PicturesOf(MarshmallowStick))
            .ReactsOver(FLAME, tilt: -15, Sounds.Kitchen.Sizzle, Puff.Steam);
        FoodItem food = stick.Root.Own<FoodItem>();
        DraggableInteractionsCustomizer roasting = stick.Root.Own<DraggableInteractionsCustomizer>();
        roasting.started.Wire(food.StartCooking);
        roasting.ended.Wire(food.StopCooking);
        return stick;
    }
}
