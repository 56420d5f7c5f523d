using static Content.Pictures.PirateBay;

namespace Content.Pirates;

/// <summary>Huts of straw on the beach, each with somebody in it.</summary>
public static class Huts
{
    private const float FLOOR = -6;

    /// <summary>Adds one whose door stands open, with room for a child.</summary>
    public static Holder AddOpenHut(this Stage room, float x, float y) =>
        room.AddHut("Coral hut", x, y, HutCoralBack, HutCoralFront, HutCoralDoor).Inside;

    /// <summary>Adds one in which somebody giggles. A knock at its door brings them out, and then others hide in it.</summary>
    public static void AddHidingHut(this Stage room, CastMember hider, float x, float y)
    {
        (Piece hut, Holder inside, Switch shut) = room.AddHut("Hiding hut", x, y, HutBlueBack, HutBlueFront, HutBlueDoor, isShut: true);
        inside.ClosedToFingers();
        shut.TurnedOff.Event.WireSet(() => inside.Zone.zoneCollider.IsEnabled, true);
        Holder hiding = hut.Footing(0, FLOOR).ClosedToFingers(); // their own, which goes with them
        hiding.GetOrAdd<SortingGroup>().SortingOrder = 0; // behind the wall
        hiding.Person(hider);
        hut.Covers(hiding);
        CorvelleSecondMenuCharacterPull call = hut.Add<CorvelleSecondMenuCharacterPull>();
        call.characterName = hider.Name;
        call.characterSocket = hiding.Socket;
        call.spawnPoint = hut.Thing("Beside the door", -120, 60).Transform;
        shut.TurnedOff.Does(call.GetCharacter).Does(call.TransferCharacter).Puffs(Puff.Dust);
    }

    private static (Piece Hut, Holder Inside, Switch Shut) AddHut(
        this Stage room, string name, float x, float y, Picture back, Picture front, Picture door, bool isShut = false)
    {
        Piece hut = room.Stand(name, x, y, shadow: 170).Layers(back);
        Switch night = hut.LampInside(-216, size: 0.5f);
        Piece floor = hut.Thing("Floor");
        floor.Container(0, FLOOR, width: 110, reach: 200);
        Holder inside = hut.Footing(0, FLOOR).ForChildren();
        Piece walls = hut.Put(front).BeyondLamps().TouchArea(-110, -140, 76, 280).Knocks(Sounds.Tap.Wood); // not over who is in it
        night.Shows(hut.Put(HutLight, -108, -176).Glowing());
        hut.SnowCovers(HutSnow);
        hut.Thing("Roof", 0, -390).TouchArea(0, 0, 260, 110).Tapped().Wobbles(walls).Sounds(Sounds.Tap.Rustle);
        hut.Chair(0, -390, width: 160);

        Piece leaf = hut.Thing("Door").Layers(door).BeyondLamps();
        Piece ajar = hut.Thing("Door frame").TouchArea(118, -150, 70, 200);
        night.Shows(leaf.Put(HutLight, 0, -190).Scaled(1.36f).Glowing());
        return (hut, inside, hut.Switch(isShut).FlippedBy(leaf, ajar).Clatters(DoorSounds.Cupboard).Hides(ajar).Hides(floor).Shows(leaf));
    }
}
