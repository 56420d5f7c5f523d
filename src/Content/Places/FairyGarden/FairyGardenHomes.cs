using Content.Cooking;
using Content.Fairies;
using Content.Rides;
using Content.Toys;
using static Content.Pictures.FairyGarden;

namespace Content;

/// <summary>A mushroom with a cupboard in it, the crab that lives in a teapot, and the snail that carries passengers.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. On furniture, they count from where that stands or
/// hangs, and parts that are added later are drawn in front.
/// </remarks>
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

    /// <summary>Adds a mushroom with a seat on its cap, and two boards with food behind its door.</summary>
    private static void AddCupboard(Stage room, float x, float y)
    {
        Piece mushroom = room.Stand("Mushroom cupboard", x, y, shadow: 100).Layers(MushroomViolet).SnowCovers(MushroomVioletSnow);
        mushroom.TouchArea(0, -230, width: 250, height: 110).Pressed().Wobbles().Sounds(Sounds.Tap.Spring);
        mushroom.Chair(-6, -294, width: 150);
        Piece shut = mushroom.Put(MushroomVioletDoorClosed);
        Piece open = mushroom.Thing("Open").Layers(MushroomVioletDoorOpen);
        Holder upper = open.Container(0, -68, width: 90, reach: 50);
        Holder lower = open.Container(0, -10, width: 90, reach: 46);
        upper.Toy(Foods.HoneyPot, -20, height: 36);
        upper.Toy(Foods.Cupcake, 20, height: 30);
        lower.Toy(Beverages.Teapot, height: 42);
        Piece leaf = open.Edge(-100, -60, height: 130);
        mushroom.Switch(isOn: true).FlippedBy(shut, leaf).Locked(shut).Opens(shut, open, DoorSounds.Cupboard);
    }

    /// <summary>
    /// Adds a snail with two seats. It glides to and fro with its passengers, and draws in its eyes when its head is touched.
    /// </summary>
    /// <returns>The seats behind the window of its shell.</returns>
    private static (Holder Rear, Holder Front) AddSnailBus(Stage room, float x, float y)
    {
        const float SHY_SECONDS = 1.6f;

        Piece stop = room.Stand("Snail bus", x, y, shadow: 290);
        Piece snail = stop.Thing("Snail");
        Piece eyes = snail.Put(SnailEyesUp);
        Piece drawnInEyes = snail.Put(SnailEyesShy);
        (Holder rear, Holder front) = AddCabin(snail);

        Switch shy = snail.Switch().Hides(eyes).Shows(drawnInEyes);
        shy.TurnsOffAfter(SHY_SECONDS);
        Piece head = snail.Thing("Head", 234, -190);
        head.AddMouth(10, 40, width: 140, height: 130).WithoutPreview().Entered.Wobbles(snail);
        head.TouchArea(0, 0, width: 130, height: 230).HoldsRoomStill().Pressed().TurnsOn(shy).Sounds(Sounds.Tap.Plop);
        snail.Thing("Horn", -60, -412).TouchArea(0, 0, width: Board.FINGER_SIZE, height: Board.FINGER_SIZE)
            .Pressed().Sounds(Sounds.Vehicle.Honk).Wobbles(snail);

        Switch ride = AddRide(stop, snail);
        rear.GivenByFinger.Sounds(Sounds.Bell.Bicycle).TurnsOn(ride);
        front.GivenByFinger.Sounds(Sounds.Bell.Bicycle).TurnsOn(ride);
        return (rear, front);
    }

    /// <summary>Adds the snail's shell, with two seats behind its window and two on its roof.</summary>
    /// <returns>The seats behind the window.</returns>
    private static (Holder Rear, Holder Front) AddCabin(Piece snail)
    {
        Piece cabin = snail.Thing("Cabin").MasksTo(SnailBusBack).MasksAll().Layers(SnailBusBack);
        Holder rear = cabin.Seat(-130, -92);
        Holder front = cabin.Seat(10, -92);
        snail.Layers(SnailBusFront).Answers(Sounds.Tap.Wood);
        snail.SnowCovers(SnailBusSnow);
        snail.Shelf(left: -190, right: 66, y: -138); // the window sill

        // On the roof, to the left and to the right of the horn.
        snail.Chair(-132, -364, width: 110);
        snail.Chair(16, -370, width: 110);
        return (rear, front);
    }

    /// <summary>Adds the switch that makes the snail glide to and fro for a while.</summary>
    private static Switch AddRide(Piece stop, Piece snail)
    {
        const float DISTANCE = 70;
        const float SECONDS = 2.2f; // each way

        return stop.RideSwitch().Alternates(
            there: Motions.Slide(snail, Board.Offset(DISTANCE, 0), SECONDS, EaseType.EaseInOut),
            back: Motions.Slide(snail, default, SECONDS, EaseType.EaseInOut));
    }
}
