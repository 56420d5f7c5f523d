using Content.Cooking;
using Content.Fairies;
using Content.Rides;
using Content.Toys;
using static Content.Pictures.FairyGarden;

namespace Content;

/// <summary>A mushroom that is a cupboard, the crab's teapot, and the snail that is the bus here.</summary>
internal static class FairyGardenHomes
{
    public static void AddFairyHomes(this Stage room)
    {
        AddCupboard(room, 3016, 606);
        Holder leaf = room.AddTidyCrab(3290, 626, leafX: 3590, leafY: 668);
        leaf.Toy(Playthings.YoYo, 60);
        leaf.Clothing(Clothes.Socks, -20);
        (Holder rear, Holder front) = AddSnailBus(room, 3820, 606);
        rear.Person(FairyGardenPeople.Briar);
        front.Person(FairyGardenPeople.Heath);
    }

    private static void AddCupboard(Stage room, float x, float y)
    {
        Piece mushroom = room.Stand("Mushroom cupboard", x, y, shadow: 100).Layers(MushroomViolet).SnowCovers(MushroomVioletSnow);
        mushroom.TouchArea(0, -230, 250, 110).Pressed().Wobbles().Sounds(Sounds.Tap.Spring);
        mushroom.Chair(-6, -294, width: 150);
        Piece shut = mushroom.Put(MushroomVioletDoorClosed);
        Piece open = mushroom.Thing("Open").Layers(MushroomVioletDoorOpen);
        Holder upper = open.Container(0, -68, width: 90, reach: 50);
        Holder lower = open.Container(0, -10, width: 90, reach: 46);
        upper.Toy(Foods.HoneyPot, -20, high: 36);
        upper.Toy(Foods.Cupcake, 20, high: 30);
        lower.Toy(Beverages.Teapot, high: 42);
        Piece leaf = open.Edge(-100, -60, 130);
        mushroom.Switch(isOn: true).FlippedBy(shut, leaf).Locked(shut).Opens(shut, open, DoorSounds.Cupboard);
    }

    /// <summary>It glides along with whoever sits in it, and is shy.</summary>
    private static (Holder Rear, Holder Front) AddSnailBus(Stage room, float x, float y)
    {
        const float WAY = 70; // pixels
        const float GLIDES_FOR = 2.2f; // seconds
        const float SHY_FOR = 1.6f; // seconds

        Piece stop = room.Stand("Snail bus", x, y, shadow: 290);
        Piece snail = stop.Thing("Snail");
        Piece eyes = snail.Put(SnailEyesUp);
        Piece shy = snail.Put(SnailEyesShy);
        Piece cabin = snail.Thing("Cabin").MasksTo(SnailBusBack).MasksAll().Layers(SnailBusBack);
        Holder rear = cabin.Seat(-130, -92);
        Holder front = cabin.Seat(10, -92);
        snail.Layers(SnailBusFront).Answers(Sounds.Tap.Wood);
        snail.SnowCovers(SnailBusSnow);
        snail.Shelf(-190, 66, -138); // the window sill
        snail.Chair(-132, -364, width: 110); // on either side of the horn
        snail.Chair(16, -370, width: 110);

        Switch hiding = snail.Switch().Hides(eyes).Shows(shy);
        hiding.Lasts(SHY_FOR);
        Piece head = snail.Thing("Head", 234, -190);
        head.AddMouth(10, 40, width: 140, height: 130).WithoutPreview().Entered.Wobbles(snail);
        head.TouchArea(0, 0, 130, 230).KeepsTheFinger().Pressed().TurnsOn(hiding).Sounds(Sounds.Tap.Plop);
        snail.Thing("Horn", -60, -412).TouchArea(0, 0, Board.FINGER, Board.FINGER).Pressed().Sounds(Sounds.Vehicle.Honk).Wobbles(snail);

        Switch ride = stop.Ride().Alternates(
            there: Motions.Slide(snail, Board.Offset(WAY, 0), GLIDES_FOR, EaseType.EaseInOut),
            back: Motions.Slide(snail, default, GLIDES_FOR, EaseType.EaseInOut));
        foreach (Holder seat in new Holder[] { rear, front }) seat.Given.Sounds(Sounds.Bell.Bicycle).TurnsOn(ride);
        return (rear, front);
    }
}
