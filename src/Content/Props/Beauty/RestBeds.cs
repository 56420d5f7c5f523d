using Content.Household;
using static Content.Pictures.Salon;

namespace Content.Beauty;

/// <summary>A bed to rest in. People who sleep in it snore, and a bubble grows and shrinks with each breath.</summary>
public static class RestBeds
{
    private const float SECONDS_PER_BUBBLE_SIZE = 0.5f;

    /// <returns>The holder for the person in the bed.</returns>
    public static Holder AddRestBed(this Stage room, float x, float y)
    {
        Piece bed = room.AddFurniture("Rest bed", x, y, shadowRadius: 220).Layers(RestBedBack);
        Holder berth = bed.AddBerth(-66, -122, length: 400, RestBedBlanketEmpty, RestBedBlanketFull);
        bed.Layers(RestBedFront).WobblesWhenPressed(Sounds.Tap.Spring);

        CharactersSnoring snoring = berth.Add<CharactersSnoring>();
        snoring.adultMaleClip = Sounds.Voice.Man.Snore;
        snoring.malesClip = Sounds.Voice.Boy.Snore;
        snoring.femalesClip = Sounds.Voice.Woman.Snore;
        snoring.babyClip = Sounds.Voice.Baby.Snore;

        Piece bubble = bed.Put(Snore1, -72, -182).IgnoredByFingers();
        Switch asleep = bed.AddSwitch().Shows(bubble).Animates(bubble, SECONDS_PER_BUBBLE_SIZE, Snore1, Snore2, Snore3, Snore2);
        berth.TurnsOnWhileFull(asleep);
        return berth;
    }
}
