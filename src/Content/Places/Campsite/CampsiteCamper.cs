using Content.Cooking;
using Content.Vehicles;
using static Content.Pictures.Campsite;

namespace Content;

/// <summary>A camper with a kitchen behind its hatch, a bed under its roof and a hall behind its door.</summary>
internal static class CampsiteCamper
{
    public static void AddCamper(this Stage room, float x, float y)
    {
        Piece camper = room.AddFurniture("Camper", x, y, shadowRadius: 270).IgnoredByLamps();
        camper.AddRoof();

        camper.AddGroup("Inside").Layers(CamperBack).AddLampInside(y: -240);
        Piece cabin = camper.AddPassengerCabin();
        Piece kitchen = cabin.AddGroup("Kitchen");
        Piece hall = cabin.AddGroup("Hall");

        // People in there are drawn between the camper's back and its front, and are cut off at the edges of the hatch and of the door.
        kitchen.AddSeat(-20, -96, width: 214).HidesAbove(288).HidesBelow(52).AddPerson(CampsitePeople.CamperHost);
        hall.AddFoothold(188, -31).HidesAbove(348);

        camper.Layers(CamperFront).WobblesWhenPressed(Sounds.Tap.Metal);
        camper.AddHatch(kitchen);
        camper.AddDoor(hall);

        camper.AddWheel(-150);
        camper.AddWheel(156);
        camper.AddGroup("Headlight", -246, -112).TouchArea(0, 0, width: 90, height: 90).Pressed().Wobbles(camper)
            .Sounds(Sounds.Vehicle.CarHorn);
        camper.AddShelf(left: -120, right: 190, y: -370); // on the roof
        camper.AddSeat(-56, -366, width: 150);
    }

    private static void AddWheel(this Piece camper, float x) =>
        camper.AddGroup("Wheel", x, -40).Layers(CamperWheel).Pulled().Spins(turns: 2).Sounds(Sounds.Tap.Spin);

    /// <summary>Adds the roof. A touch raises it, and shows the bed in it.</summary>
    private static void AddRoof(this Piece camper)
    {
        Piece shut = camper.AddGroup("Shut roof").Layers(CamperRoofClosed).SnowCovers(CamperSnow)
            .TouchArea(30, -384, width: 340, height: 84);
        Piece open = camper.AddGroup("Open roof").Layers(CamperRoofOpenBack);
        Holder berth = open.AddBed(104, -388, length: 200).ForChildren().HidesAbove(74);
        open.Layers(CamperRoofOpenFront);
        open.AddBedside(berth);
        Piece lid = open.AddGroup("Lid").TouchArea(50, -470, width: 300, height: 68);
        camper.AddSwitch().FlippedBy(shut, lid).Opens(shut, open, DoorSounds.Lid);
    }

    /// <summary>Adds the hatch of the kitchen, which opens into an awning over a counter.</summary>
    private static void AddHatch(this Piece camper, Piece kitchen)
    {
        Piece shut = camper.AddGroup("Shut hatch").Layers(CamperHatchClosed);
        Piece open = camper.AddGroup("Open hatch").Layers(CamperHatchOpen, CamperCounter);
        Surface counter = open.AddShelf(left: -146, right: 78, y: -146).MadeOf(Grounds.Wood);
        counter.AddToy(Foods.HotDog, 6, height: 30);
        counter.AddToy(Foods.Pancakes, 46);
        counter.AddToy(Glassware.Mug, -104).Holds(Drinks.Cocoa);
        Piece awning = open.AddGroup("Awning").TouchArea(-34, -320, width: 250, height: 70);
        camper.AddSwitch(isOn: true).FlippedBy(shut, awning).Opens(shut, open, DoorSounds.Lid).Shows(kitchen);
    }

    /// <summary>Adds the door to the hall, in which one person stands.</summary>
    private static void AddDoor(this Piece camper, Piece hall)
    {
        Piece shut = camper.AddGroup("Shut door").Layers(CamperDoorClosed);
        Piece open = camper.AddGroup("Open door").Layers(CamperDoorOpen);
        open.Put(CamperStep, 158, 4);
        Piece leaf = open.AddGroup("Leaf").TouchArea(250, -170, width: 70, height: 270);
        camper.AddSwitch().FlippedBy(shut, leaf).OpenedByKey(shut).Opens(shut, open, DoorSounds.Cupboard).Shows(hall);
    }
}
