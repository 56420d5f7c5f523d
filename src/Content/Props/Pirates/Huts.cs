using static Content.Pictures.PirateBay;

namespace Content.Pirates;

/// <summary>Huts of straw on the beach, each with somebody in it.</summary>
public static class Huts
{
    /// <summary>Adds one whose door stands open, with room for a child.</summary>
    public static Holder AddOpenHut(this Stage room, float x, float y) =>
        room.AddHut("Coral hut", x, y, HutCoralBack, HutCoralFront, HutCoralDoor).Inside.ForChildren();

    /// <summary>Adds one in which somebody giggles. A knock at its door brings them out.</summary>
    public static void AddHidingHut(this Stage room, CastMember hider, float x, float y)
    {
        (Piece hut, Holder hiding, Switch shut) = room.AddHut("Hiding hut", x, y, HutBlueBack, HutBlueFront, HutBlueDoor, isShut: true);
        hiding.Closed().Person(hider);
        hut.Covers(hiding);
        CorvelleSecondMenuCharacterPull call = hut.Add<CorvelleSecondMenuCharacterPull>();
        (call.characterName, call.characterSocket) = (hider.Name, hiding.Socket);
        call.spawnPoint = hut.Thing("Before the door", 40, 60).Transform;
        shut.TurnedOff.Does(call.GetCharacter).Does(call.TransferCharacter).Puffs(Puff.Dust);
    }

    private static (Piece Hut, Holder Inside, Switch Shut) AddHut(
        this Stage room, string name, float x, float y, Picture back, Picture front, Picture door, bool isShut = false)
    {
        Piece hut = room.Stand(name, x, y, shadow: 170).Layers(back);
        Switch night = hut.LampInside(-216, size: 0.5f);
        Holder inside = hut.Footing(0, -6);
        hut.Put(front).BeyondLamps().TouchArea(-110, -140, 76, 280).Knocks(Sounds.Tap.Wood); // not over who is in it
        night.Shows(hut.Put(HutLight, -108, -176).Glowing());
        hut.SnowCovers(HutSnow);

        Piece leaf = hut.Thing("Door").Layers(door).BeyondLamps(), ajar = hut.Thing("Door frame").TouchArea(118, -150, 70, 200);
        night.Shows(leaf.Put(HutLight, 0, -190).Scaled(1.36f).Glowing());
        return (hut, inside, hut.Switch(isShut).FlippedBy(leaf, ajar).Clatters(DoorSounds.Cupboard).Hides(ajar).Shows(leaf));
    }
}
