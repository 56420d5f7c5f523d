using Content.Household;
using static Content.Pictures.Salon;

namespace Content.Beauty;

/// <summary>A bed to doze off in after so much beauty. All can hear how well one sleeps there.</summary>
public static class RestBeds
{
    private const float BREATH = 0.5f; // seconds for each size of the bubble

    public static Holder AddRestBed(this Stage room, float x, float y)
    {
        Piece bed = room.Stand("Rest bed", x, y, shadow: 220).Layers(RestBedBack);
        Holder berth = bed.AddBerth(-66, -122, length: 400, RestBedBlanketEmpty, RestBedBlanketFull);
        bed.Layers(RestBedFront).Answers(Sounds.Tap.Spring);

        CharactersSnoring snoring = berth.Add<CharactersSnoring>();
        snoring.adultMaleClip = Sounds.Voice.Man.Snore;
        snoring.malesClip = Sounds.Voice.Boy.Snore;
        snoring.femalesClip = Sounds.Voice.Woman.Snore;
        snoring.babyClip = Sounds.Voice.Baby.Snore;

        Piece bubble = bed.Put(Snore1, -72, -182).IgnoredByFingers();
        berth.TurnsOnWhileFull(bed.Switch().Shows(bubble).Flickers(bubble, BREATH, Snore1, Snore2, Snore3, Snore2));
        return berth;
    }
}
