using static Content.Pictures.PirateBay;

namespace Content.Pirates;

/// <summary>Straw huts on the beach, in which people stand or hide.</summary>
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
        inside.ClosedToFingers();
        shut.TurnedOff.Event.WireSet(() => inside.Zone.zoneCollider.IsEnabled, true); // now fingers can put somebody inside

        // The hider has a holder of their own, because it is removed when they come out.
        Holder hiding = hut.AddFoothold(0, FLOOR_Y).ClosedToFingers();
        hiding.GetOrAdd<SortingGroup>().SortingOrder = 0; // behind the front wall
        hiding.AddPerson(hider);
        hut.KeepsTouchesFrom(hiding);
        CorvelleSecondMenuCharacterPull call = hut.Add<CorvelleSecondMenuCharacterPull>();
        call.characterName = hider.Name;
        call.characterSocket = hiding.Socket;
        call.spawnPoint = hut.AddGroup("Beside the door", -120, 60).Transform;
        shut.TurnedOff.Does(call.GetCharacter).Does(call.TransferCharacter).Puffs(Puff.Dust);
    }

    /// <returns>The hut, the holder for a child in it, and a switch that is on while the door is shut.</returns>
    private static (Piece Hut, Holder Inside, Switch Shut) AddHut(
        this Stage room, string name, float x, float y, Picture back, Picture front, Picture door, bool isShut = false)
    {
        Piece hut = room.AddFurniture(name, x, y, shadowRadius: 170).Layers(back);
        Switch night = hut.AddLampInside(-216, size: 0.5f);
        Piece floor = hut.AddGroup("Floor");
        floor.AddContainer(0, FLOOR_Y, width: 110, reachAbove: 200);
        Holder inside = hut.AddFoothold(0, FLOOR_Y).ForChildren();
        Piece walls = hut.Put(front).IgnoredByLamps()
            // only beside the door, to leave whoever is inside free
            .TouchArea(-110, -140, width: 76, height: 280).WobblesWhenTapped(Sounds.Tap.Wood);
        night.Shows(hut.Put(HutLight, -108, -176).Glowing());
        hut.SnowCovers(HutSnow);
        hut.AddGroup("Roof", 0, -390).TouchArea(0, 0, width: 260, height: 110).Tapped().Wobbles(walls).Sounds(Sounds.Tap.Rustle);
        hut.AddChair(0, -390, width: 160);

        // A touch on the shut door opens it, and a touch on its frame shuts it.
        Piece shutDoor = hut.AddGroup("Door").Layers(door).IgnoredByLamps();
        Piece frame = hut.AddGroup("Door frame").TouchArea(118, -150, width: 70, height: 200);
        night.Shows(shutDoor.Put(HutLight, 0, -190).Scaled(1.36f).Glowing());
        Switch shut = hut.AddSwitch(isShut).FlippedBy(shutDoor, frame).PlaysDoorSounds(DoorSounds.Cupboard)
            .Hides(frame).Hides(floor).Shows(shutDoor);
        return (hut, inside, shut);
    }
}
