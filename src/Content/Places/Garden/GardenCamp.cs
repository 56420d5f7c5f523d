using Framework.Extensions;
using static Content.Pictures.Garden;

namespace Content;

/// <summary>The far end of the garden, where the tent is up and the fire is lit.</summary>
internal static class GardenCamp
{
    private const string FLAME = "Flame";

    public static void AddTent(this Stage room, float x, float y)
    {
        Piece tent = room.Stand("Tent", x, y, shadow: 190);
        Switch open = tent.Door(TentClosed, TentOpen, isOpen: true, sounds: new(Sounds.Handle.Zip, Sounds.Handle.Zip));
        Piece inside = tent.LitAtNight(TentLights).Thing("Under the canvas");
        inside.Seat(0, -44, width: 200).ForChildren().Swapping().Toy(Icons.TeddyBear, Stuff.Plush, high: 76).Doll();
        open.Shows(inside);

        room.Toy(Icons.Guitar, Stuff.Wood, x - 210, y + 50, high: 100).Says(Sounds.Play.Guitar).Tapped.Puffs(Puff.Notes, 0, -60);
        Carrier picnic =
            Carrier.Basket("Picnic basket", Stuff.Wood, Pictures.Shop.BasketBack, Pictures.Shop.BasketFront, bottom: -14)
            .On(room, x - 320, y + 140);
        picnic.Toy.GrippedAt(0, -86);
        picnic.Inside.Food(Icons.BaguetteBread, -22, high: 72);
        picnic.Inside.Food(Icons.Banana, 24, high: 60);
    }

    /// <summary>While it burns, it takes a thing, and then all that was in that, one by one. All of it comes back.</summary>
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

        Toy marshmallows = Toy.Loose(MarshmallowStick, Stuff.Wood).Mirrored().Tasty()
            .ReactsOver(FLAME, tilt: -15, Sounds.Kitchen.Sizzle, Puff.Steam);
        room.Person(Cast.Nia, x + 160, y + 8).Holds(marshmallows, Side.Right);
        room.Toy(Icons.Wood, Stuff.Wood, x - 124, y + 16, high: 50);
    }
}
