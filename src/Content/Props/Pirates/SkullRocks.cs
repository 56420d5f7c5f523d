using Content.Fairies;
using static Content.Pictures.PirateBay;

namespace Content.Pirates;

/// <summary>
/// A rock that looks like a skull. Its mouth is a cave, and people can sit on its brows. A touch on its face calls the hero of the fairies
/// to the rock, wherever she is.
/// </summary>
public static class SkullRocks
{
    // The names by which the parts of the rock are found at each visit.
    private const string FACE = "Skull rock";
    private const string ARRIVAL = "Skull rock/Arrival";
    private const string PUFF = "Skull rock/Puff";

    private const float BROWS_Y = -392;

    private static readonly Puff _cloud =
        new("Appearing", new(Puff1, Puff2, Puff3) { Count = 5, Size = 1.1f, Speed = 0.6f, Seconds = 0.8f });

    /// <summary>
    /// Adds the component that calls the hero, at each visit, and lets a tap on the face start it. She takes off her mask and her horn on
    /// the way. The game finds this field by itself.
    /// </summary>
    private static readonly Fitting _calling = Fitting.AtEachVisit<CorvelleThirdMenuCharacterPullMorrick>(FACE, (call, props) =>
    {
        call.characterName = LittleFairies.Hero.Tag;
        call.spawnPoint = props.Find<Transform>(ARRIVAL);
        call.morrickMaskKeyTag = LittleFairies.MaskKind;
        call.morrickHornKeyTag = LittleFairies.HornKind;
        call.puff = props.Find<ParticleSystemEntity>(PUFF);
        props.Find<Clickable>(FACE).onPointerTap += _ =>
        {
            call.GetCharacter(); // finds her
            call.TransferCharacter(); // brings her here
        };
    });

    /// <summary>Adds the rock. The position is the middle of the cave's floor.</summary>
    /// <returns>The floor of the cave, which has room for small things and one child.</returns>
    public static Surface AddSkullRock(this Stage room, float x, float y)
    {
        Piece rock = room.AddFurniture("Skull rock", x, y, shadowRadius: 370).Layers(SkullRockBack);
        Surface cave = rock.AddShelf(left: -120, right: 120, y: 0).MadeOf(Grounds.Sand);
        rock.AddLowHidingPlace(0, 0, width: 240); // the cave is lower than a child
        Piece front = rock.AddGroup("Front").Layers(SkullRockFront).SnowCovers(SkullRockSnow);
        rock.AddFace(front);
        rock.AddShelf(left: -150, right: 150, y: -530); // the top of the head
        rock.AddShelf(left: -250, right: 250, BROWS_Y);
        rock.AddSeat(-130, BROWS_Y, width: 220);
        rock.AddSeat(130, BROWS_Y, width: 220);

        rock.AddGroup("Arrival", 0, 40).FindableAs(ARRIVAL);
        Piece puff = rock.AddGroup("Puff").FindableAs(PUFF);
        _cloud.AddTo(puff);
        return cave;
    }

    /// <summary>Adds the eyes, which wink at a tap and glow at night, and the area that takes taps.</summary>
    private static void AddFace(this Piece rock, Piece front)
    {
        Piece openEyes = front.Put(SkullEyesOpen);
        Piece winkingEyes = front.Put(SkullEyesWink);
        Piece glow = front.Put(SkullEyesGlow).Glowing();
        rock.AtNightInScenery().Shows(glow);
        Piece face = rock.AddGroup("Face").FindableAs(FACE).TouchArea(0, -370, width: 640, height: 400);
        face.Tapped().ShowsBriefly(winkingEyes, seconds: 0.7f, inPlaceOf: openEyes).Wobbles(front).Sounds(Sounds.PirateBay.RockCalls);
    }
}
