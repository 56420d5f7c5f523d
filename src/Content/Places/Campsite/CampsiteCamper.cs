using Content.Cooking;
using Content.Vehicles;
using static Content.Pictures.Campsite;

namespace Content;

/// <summary>A camper with a kitchen behind its hatch, a bed under its roof and a room behind its door.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. On furniture, they count from where that stands or
/// hangs, and parts that are added later are drawn in front.
/// </remarks>
internal static class CampsiteCamper
{
    private static readonly DoorSounds _hatch = new(Sounds.Door.LidOpen, Sounds.Door.LidClose);

    public static void AddCamper(this Stage room, float x, float y)
    {
        Piece camper = room.Stand("Camper", x, y, shadow: 270).IgnoredByLamps();
        camper.AddRoof();

        camper.Thing("Inside").Layers(CamperBack).LampInside(y: -240);
        Piece cabin = camper.AddPassengerCabin();
        Piece kitchen = cabin.Thing("Kitchen");
        Piece hall = cabin.Thing("Hall");

        // People in there are cut off at the edges of the hatch and of the door.
        kitchen.Seat(-20, -96, width: 214).EndsAbove(288).EndsBelow(52).Person(CampsitePeople.CamperHost);
        hall.Footing(188, -31).EndsAbove(348);

        camper.Layers(CamperFront).Answers(Sounds.Tap.Metal);
        camper.AddHatch(kitchen);
        camper.AddDoor(hall);

        camper.AddWheel(-150);
        camper.AddWheel(156);
        camper.Thing("Headlight", -246, -112).TouchArea(0, 0, width: 90, height: 90).Pressed().Wobbles(camper)
            .Sounds(Sounds.Vehicle.CarHorn);
        camper.Shelf(left: -120, right: 190, y: -370); // on the roof
        camper.Seat(-56, -366, width: 150);
    }

    private static void AddWheel(this Piece camper, float x) =>
        camper.Thing("Wheel", x, -40).Layers(CamperWheel).Pulled().Spins(turns: 2).Sounds(Sounds.Tap.Spin);

    /// <summary>Adds the roof. A touch raises it, and shows the bed in it.</summary>
    private static void AddRoof(this Piece camper)
    {
        Piece shut = camper.Thing("Shut roof").Layers(CamperRoofClosed).SnowCovers(CamperSnow).TouchArea(30, -384, width: 340, height: 84);
        Piece open = camper.Thing("Open roof").Layers(CamperRoofOpenBack);
        Holder berth = open.Bed(104, -388, length: 200).ForChildren().EndsAbove(74);
        open.Layers(CamperRoofOpenFront);
        open.Bedside(berth);
        Piece lid = open.Thing("Lid").TouchArea(50, -470, width: 300, height: 68);
        camper.Switch().FlippedBy(shut, lid).Opens(shut, open, _hatch);
    }

    private static void AddHatch(this Piece camper, Piece kitchen)
    {
        Piece shut = camper.Thing("Shut hatch").Layers(CamperHatchClosed);
        Piece open = camper.Thing("Open hatch").Layers(CamperHatchOpen, CamperCounter);
        Surface counter = open.Shelf(left: -146, right: 78, y: -146).MadeOf(Grounds.Wood);
        counter.Toy(Foods.HotDog, 6, height: 30);
        counter.Toy(Foods.Pancakes, 46);
        counter.Toy(Glassware.Mug, -104).Holds(Drinks.Cocoa);
        Piece awning = open.Thing("Awning").TouchArea(-34, -320, width: 250, height: 70);
        camper.Switch(isOn: true).FlippedBy(shut, awning).Opens(shut, open, _hatch).Shows(kitchen);
    }

    private static void AddDoor(this Piece camper, Piece hall)
    {
        Piece shut = camper.Thing("Shut door").Layers(CamperDoorClosed);
        Piece open = camper.Thing("Open door").Layers(CamperDoorOpen);
        open.Put(CamperStep, 158, 4);
        Piece leaf = open.Thing("Leaf").TouchArea(250, -170, width: 70, height: 270);
        camper.Switch().FlippedBy(shut, leaf).Locked(shut).Opens(shut, open, DoorSounds.Cupboard).Shows(hall);
    }
}
