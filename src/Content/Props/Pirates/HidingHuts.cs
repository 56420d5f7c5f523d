using static Content.Pictures.PirateBay;

namespace Content.Pirates;

/// <summary>A hut in which somebody giggles. A knock brings them out.</summary>
public static class HidingHuts
{
    public static void AddHidingHut(this Stage room, CastMember hider, float x, float y)
    {
        Piece hut = room.Stand("Hiding hut", x, y, shadow: 170).Layers(HutBlueBack);
        hut.LampInside(-216, size: 0.5f);
        Holder hiding = hut.Footing(0, -6).Closed();
        hiding.Person(hider);
        hut.Put(HutBlueFront).BeyondLamps().TouchArea(0, -170, 290, 340).Knocks(Sounds.Tap.Wood);
        hut.SnowCovers(HutSnow);
        Piece door = hut.Put(HutBlueDoor).BeyondLamps();

        CorvelleSecondMenuCharacterPull call = hut.Add<CorvelleSecondMenuCharacterPull>();
        (call.characterName, call.characterSocket) = (hider.Name, hiding.Socket);
        call.spawnPoint = hut.Thing("Before the door", 40, 60).Transform;

        Piece ajar = hut.Thing("Door frame").TouchArea(118, -150, 70, 200);
        Switch shut = hut.Switch(isOn: true).FlippedBy(door, ajar).Clatters(DoorSounds.Cupboard).Hides(ajar).Shows(door);
        shut.TurnedOff.Does(call.GetCharacter).Does(call.TransferCharacter).Puffs(Puff.Dust);
    }
}
