using static Content.Pictures.PirateBay;

namespace Content.Pirates;

/// <summary>Straw huts on the beach, in which people stand or hide.</summary>
/// <remarks>
/// Each hut has a holder for a child in it. A hut in which somebody hides has a second one, only for the hider, until they come out.
/// </remarks>
public static class Huts
{
    private const float FLOOR_Y = -6; // pixels from the foot of the hut

    /// <summary>Adds a hut whose door stands open.</summary>
    /// <returns>The holder for a child in the hut.</returns>
    public static Holder AddOpenHut(this Stage room, float x, float y) =>
        room.AddHut("Coral hut", x, y, HutCoralBack, HutCoralFront, HutCoralDoor).Inside;

    /// <summary>Adds a hut in which somebody hides. When its door is opened, they come out, and others can hide there.</summary>
    public static void AddHidingHut(this Stage room, CastMember hider, float x, float y)
    {
        (Piece hut, Holder inside, Switch shut) = room.AddHut("Hiding hut", x, y, HutBlueBack, HutBlueFront, HutBlueDoor, isShut: true);

        // Nobody else can be put into the hut until it is opened for the first time. From then on, people can be put there even
        // through the shut door.
        inside.ClosedToFingers();
        shut.TurnedOff.Event.WireSet(() => inside.Zone.zoneCollider.IsEnabled, true);

        Holder hiding = hut.AddHider(hider);
        CorvelleSecondMenuCharacterPull call = hut.Add<CorvelleSecondMenuCharacterPull>(); // brings the hider out
        call.characterName = hider.Name;
        call.characterSocket = hiding.Socket;
        call.spawnPoint = hut.AddGroup("Beside the door", -120, 60).Transform;
        shut.TurnedOff.Does(call.GetCharacter).Does(call.TransferCharacter).Puffs(Puff.Dust);
    }

    /// <summary>Adds somebody behind the door, where no finger touches them.</summary>
    /// <returns>The hider's own holder. It is removed when they come out.</returns>
    private static Holder AddHider(this Piece hut, CastMember hider)
    {
        Holder hiding = hut.AddFoothold(0, FLOOR_Y).ClosedToFingers();
        hiding.GetOrAdd<SortingGroup>().SortingOrder = 0; // behind the front wall
        hiding.AddPerson(hider);
        hut.KeepsTouchesFrom(hiding);
        return hiding;
    }

    /// <returns>The hut, the holder for a child in it, and a switch that is on while the door is shut.</returns>
    private static (Piece Hut, Holder Inside, Switch Shut) AddHut(
        this Stage room, string name, float x, float y, Picture back, Picture front, Picture door, bool isShut = false)
    {
        Piece hut = room.AddFurniture(name, x, y, shadowRadius: 170).Layers(back);
        Switch lamp = hut.AddLampInside(-216, size: 0.5f);
        Piece floor = hut.AddGroup("Floor");
        floor.AddContainer(0, FLOOR_Y, width: 110, reachAbove: 200);
        Holder inside = hut.AddFoothold(0, FLOOR_Y).ForChildren();

        // The walls take touches only beside the door, and so leave whoever is inside free.
        Piece walls = hut.Put(front).IgnoredByLamps().TouchArea(-110, -140, width: 76, height: 280).WobblesWhenTapped(Sounds.Tap.Wood);
        lamp.Shows(hut.Put(HutLight, -108, -176).Glowing());
        hut.SnowCovers(HutSnow);
        hut.AddRoof(walls);
        return (hut, inside, hut.AddDoor(door, floor, lamp, isShut));
    }

    /// <summary>Adds the part of the roof that takes taps, and a seat on top of the hut.</summary>
    private static void AddRoof(this Piece hut, Piece walls)
    {
        const float ROOF_Y = -390;

        Piece roof = hut.AddGroup("Roof", 0, ROOF_Y).TouchArea(0, 0, width: 260, height: 110);
        roof.Tapped().Wobbles(walls).Sounds(Sounds.Tap.Rustle);
        hut.AddChair(0, ROOF_Y, width: 160);
    }

    /// <summary>Adds the door. A touch on it opens it, and a touch on its frame shuts it.</summary>
    /// <param name="floor">The floor behind the door, onto which nothing can be put while the door is shut.</param>
    /// <returns>A switch that is on while the door is shut.</returns>
    private static Switch AddDoor(this Piece hut, Picture picture, Piece floor, Switch lamp, bool isShut)
    {
        Piece door = hut.AddGroup("Door").Layers(picture).IgnoredByLamps();
        Piece frame = hut.AddGroup("Door frame").TouchArea(118, -150, width: 70, height: 200);
        lamp.Shows(door.Put(HutLight, 0, -190).Scaled(1.36f).Glowing());
        return hut.AddSwitch(isShut).FlippedBy(door, frame).PlaysDoorSounds(DoorSounds.Cupboard)
            .Hides(frame).Hides(floor).Shows(door);
    }
}
