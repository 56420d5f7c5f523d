using Content.Cooking;
using Content.Vehicles;
using static Content.Pictures.Campsite;

namespace Content;

/// <summary>A camper with a kitchen behind its hatch, a bed under its roof and a room behind its door.</summary>
internal static class CampsiteCamper
{
    private static readonly DoorSounds _hatch = new(Sounds.Door.LidOpen, Sounds.Door.LidClose);

    public static void AddCamper(this Stage room, float x, float y)
    {
        Piece camper = room.Stand("Camper", x, y, shadow: 270).BeyondLamps();
        camper.AddRoof();

        camper.Thing("Inside").Layers(CamperBack).LampInside(-240);
        Piece cabin = camper.Cabin();
        Piece kitchen = cabin.Thing("Kitchen");
        Piece hall = cabin.Thing("Hall");
        kitchen.Seat(-20, -96, width: 214).EndsAbove(288).EndsBelow(52).Person(CampsitePeople.Host);
        hall.Footing(188, -31).EndsAbove(348);
        camper.Layers(CamperFront).Answers(Sounds.Tap.Metal);
        camper.AddHatch(kitchen);
        camper.AddDoor(hall);

        foreach (float wheel in new float[] { -150, 156 })
            camper.Thing("Wheel", wheel, -40).Layers(CamperWheel).Pulled().Spins(turns: 2).Sounds(Sounds.Tap.Spin);
        camper.Thing("Headlight", -246, -112).TouchArea(0, 0, 90, 90).Pressed().Wobbles(camper).Sounds(Sounds.Vehicle.CarHorn);
        camper.Shelf(-120, 190, -370); // its roof
        camper.Seat(-56, -366, width: 150);
    }

    // It rises with the bed that is in it.
    private static void AddRoof(this Piece camper)
    {
        Piece shut = camper.Thing("Shut roof").Layers(CamperRoofClosed).SnowCovers(CamperSnow).TouchArea(30, -384, 340, 84);
        Piece open = camper.Thing("Open roof").Layers(CamperRoofOpenBack);
        Holder berth = open.Bed(104, -388, length: 200).ForChildren().EndsAbove(74);
        open.Layers(CamperRoofOpenFront);
        open.Bedside(berth);
        Piece lid = open.Thing("Lid").TouchArea(50, -470, 300, 68);
        camper.Switch().FlippedBy(shut, lid).Opens(shut, open, _hatch);
    }

    private static void AddHatch(this Piece camper, Piece kitchen)
    {
        Piece shut = camper.Thing("Shut hatch").Layers(CamperHatchClosed);
        Piece open = camper.Thing("Open hatch").Layers(CamperHatchOpen, CamperCounter);
        Surface counter = open.Shelf(-146, 78, -146).MadeOf(Grounds.Wood);
        counter.Toy(Foods.HotDog, 6, high: 30);
        counter.Toy(Foods.Pancakes, 46);
        counter.Toy(Glassware.Mug, -104).Holds(Drinks.Cocoa);
        Piece awning = open.Thing("Awning").TouchArea(-34, -320, 250, 70);
        camper.Switch(isOn: true).FlippedBy(shut, awning).Opens(shut, open, _hatch).Shows(kitchen);
    }

    private static void AddDoor(this Piece camper, Piece hall)
    {
        Piece shut = camper.Thing("Shut door").Layers(CamperDoorClosed);
        Piece open = camper.Thing("Open door").Layers(CamperDoorOpen);
        open.Put(CamperStep, 158, 4);
        Piece leaf = open.Thing("Leaf").TouchArea(250, -170, 70, 270);
        camper.Switch().FlippedBy(shut, leaf).Locked(shut).Opens(shut, open, DoorSounds.Cupboard).Shows(hall);
    }
}
