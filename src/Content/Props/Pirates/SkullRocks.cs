using Content.Fairies;
using static Content.Pictures.PirateBay;

namespace Content.Pirates;

/// <summary>A rock with a face and a cave for a mouth. A touch on its face calls the hero, wherever she is.</summary>
public static class SkullRocks
{
    private const string ROCK = "Skull rock";
    private const string ARRIVAL = "Skull rock/Arrival";
    private const string PUFF = "Skull rock/Puff";

    private static readonly Puff _cloud =
        new("Appearing", new(Puff1, Puff2, Puff3) { Count = 5, Size = 1.1f, Speed = 0.6f, Seconds = 0.8f });

    private static readonly Fitting _call = Fitting.Of<CorvelleThirdMenuCharacterPullMorrick>(ROCK, (call, props) =>
    {
        call.characterName = LittleFairies.Hero.Tag;
        call.spawnPoint = props.Find<Transform>(ARRIVAL);
        call.morrickMaskKeyTag = LittleFairies.Mask;
        call.morrickHornKeyTag = LittleFairies.Horn;
        call.puff = props.Find<ParticleSystemEntity>(PUFF);
        props.Find<Clickable>(ROCK).onPointerTap += _ =>
        {
            call.GetCharacter();
            call.TransferCharacter();
        };
    });

    /// <summary>Adds it by the foot of its mouth, in which small things and a child have room; gives that cave's floor.</summary>
    public static Surface AddSkullRock(this Stage room, float x, float y)
    {
        Piece rock = room.Stand("Skull rock", x, y, shadow: 370).Layers(SkullRockBack);
        Surface cave = rock.Shelf(-120, 120, 0).MadeOf(Grounds.Sand);
        rock.LowHidingPlace(0, 0, width: 240);
        Piece front = rock.Thing("Front").Layers(SkullRockFront).SnowCovers(SkullRockSnow);
        Piece open = front.Put(SkullEyesOpen);
        Piece wink = front.Put(SkullEyesWink);
        Piece glow = front.Put(SkullEyesGlow).Glowing();
        rock.AllNight().Shows(glow);
        Piece face = rock.Thing("Face").Marked(ROCK).TouchArea(0, -370, 640, 400);
        face.Tapped().Flashes(wink, 0.7f, inPlaceOf: open).Wobbles(front).Sounds(Sounds.Bay.Call);
        rock.Shelf(-150, 150, -530);
        rock.Shelf(-250, 250, -392);
        foreach (float brow in new float[] { -130, 130 }) rock.Seat(brow, -392, width: 220);

        rock.Thing("Arrival", 0, 40).Marked(ARRIVAL);
        Piece puff = rock.Thing("Puff").Marked(PUFF);
        _cloud.AddTo(puff);
        return cave;
    }
}
