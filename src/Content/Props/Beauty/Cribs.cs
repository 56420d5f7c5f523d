using static Content.Pictures.Salon;
using Kind = Framework.Custom.TransferCharacterToSocket.CharacterType;

namespace Content.Beauty;

/// <summary>A crib with a button that shows a baby's bottle. If the crib is free, a press brings some baby from anywhere into it.</summary>
public static class Cribs
{
    /// <returns>The holder for the baby.</returns>
    public static Holder AddCrib(this Stage room, float x, float y)
    {
        Piece crib = room.AddFurniture("Crib", x, y, shadowRadius: 100).Layers(CribBack);
        crib.AddOrnament(CribMobile, 6, -344).Pulled().Swings(degrees: 12, seconds: 2).Sounds(Sounds.Bell.WindChimes)
            .Puffs(Puff.Notes, 0, 30);
        Holder bed = crib.AddBed(0, -137, length: 170).TakesOnly(Tags.BedSeenFromItsFoot, SocketTagValues.AREA_CHARACTER_LAYING_DOWN);
        crib.Put(CribFront).Pulled().Swings(crib, degrees: 3, seconds: 2).Sounds(Sounds.Toy.Rattle);
        crib.AddBedside(bed);

        TransferCharacterToSocket babyCaller = crib.Add<TransferCharacterToSocket>();
        babyCaller.socket = bed.Socket;
        babyCaller.selectedCharacterType = Kind.babyMale | Kind.babyFemale;
        crib.AddButton(CribButton, CribButtonPressed, 118, -40).Sounds(Sounds.Magic.Appear)
            .Event.WireCall(() => babyCaller.GetRandomCharacterAndAddItToSocket());
        bed.Received.Puffs(Puff.Hearts, 0, -70);
        return bed;
    }
}
