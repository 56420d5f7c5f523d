using Content.Cooking;
using Content.Fairies;
using Content.Rides;
using Content.Toys;
using static Content.Pictures.FairyGarden;

namespace Content;

/// <summary>A mushroom with a cupboard in it, the crab that lives in a teapot, and the snail that carries passengers.</summary>
internal static class FairyGardenHomes
{
    public static void AddFairyHomes(this Stage room)
    {
        AddCupboard(room, 3016, 606);
        Holder leaf = room.AddTidyCrab(3290, 626, leafX: 3590, leafY: 668);
        leaf.AddToy(Playthings.YoYo, 60);
        leaf.AddClothing(Clothes.Socks, -20);
        (Holder rear, Holder front) = AddSnailBus(room, 3820, 606);
        rear.AddPerson(FairyGardenPeople.Briar);
        front.AddPerson(FairyGardenPeople.Heath);
    }

    /// <summary>Adds a mushroom with a seat on its cap, and two boards with food behind its door.</summary>
    private static void AddCupboard(Stage room, float x, float y)
    {
        Piece mushroom = room.AddFurniture("Mushroom cupboard", x, y, shadowRadius: 100).Layers(MushroomViolet)
            .SnowCovers(MushroomVioletSnow);
        mushroom.TouchArea(0, -230, width: 250, height: 110).Pressed().Wobbles().Sounds(Sounds.Tap.Spring);
        mushroom.AddChair(-6, -294, width: 150);
        Piece shut = mushroom.Put(MushroomVioletDoorClosed);
        Piece open = mushroom.AddGroup("Open").Layers(MushroomVioletDoorOpen);
        Holder upper = open.AddContainer(0, -68, width: 90, reachAbove: 50);
        Holder lower = open.AddContainer(0, -10, width: 90, reachAbove: 46);
        upper.AddToy(Foods.HoneyPot, -20, height: 36);
        upper.AddToy(Foods.Cupcake, 20, height: 30);
        lower.AddToy(Beverages.Teapot, height: 42);
        Piece leaf = open.AddTouchStrip(-100, -60, height: 130);
        mushroom.AddSwitch(isOn: true).FlippedBy(shut, leaf).OpenedByKey(shut).Opens(shut, open, DoorSounds.Cupboard);
    }

    /// <summary>
    /// Adds a snail with two seats. It glides to and fro with its passengers, and draws in its eyes when its head is touched.
    /// </summary>
    /// <returns>The seats behind the window of its shell.</returns>
    private static (Holder Rear, Holder Front) AddSnailBus(Stage room, float x, float y)
    {
        const float SHY_SECONDS = 1.6f;

        Piece stop = room.AddFurniture("Snail bus", x, y, shadowRadius: 290);
        Piece snail = stop.AddGroup("Snail");
        Piece eyes = snail.Put(SnailEyesUp);
        Piece drawnInEyes = snail.Put(SnailEyesShy);
        (Holder rear, Holder front) = AddCabin(snail);

        Switch shy = snail.AddSwitch().Hides(eyes).Shows(drawnInEyes);
        shy.TurnsOffAfter(SHY_SECONDS);
        Piece head = snail.AddGroup("Head", 234, -190);
        head.AddMouth(10, 40, width: 140, height: 130).WithoutPreview().HeldOver.Wobbles(snail);
        head.TouchArea(0, 0, width: 130, height: 230).KeepsRoomFromSliding().Pressed().TurnsOn(shy).Sounds(Sounds.Tap.Plop);
        snail.AddGroup("Horn", -60, -412).TouchArea(0, 0, width: Board.FINGER_SIZE, height: Board.FINGER_SIZE)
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
        Piece cabin = snail.AddGroup("Cabin").WithMask(SnailBusBack).ClipsContentsToMasks().Layers(SnailBusBack);
        Holder rear = cabin.AddSeat(-130, -92);
        Holder front = cabin.AddSeat(10, -92);
        snail.Layers(SnailBusFront).WobblesWhenPressed(Sounds.Tap.Wood);
        snail.SnowCovers(SnailBusSnow);
        snail.AddShelf(left: -190, right: 66, y: -138); // the window sill

        // On the roof, to the left and to the right of the horn.
        snail.AddChair(-132, -364, width: 110);
        snail.AddChair(16, -370, width: 110);
        return (rear, front);
    }

    /// <summary>Adds the switch that makes the snail glide to and fro for a while.</summary>
    private static Switch AddRide(Piece stop, Piece snail)
    {
        const float DISTANCE = 70;
        const float SECONDS = 2.2f; // each way

        return stop.AddRideSwitch().Alternates(
            there: Motions.Slide(snail, Board.Offset(DISTANCE, 0), SECONDS, EaseType.EaseInOut),
            back: Motions.Slide(snail, default, SECONDS, EaseType.EaseInOut));
    }
}
