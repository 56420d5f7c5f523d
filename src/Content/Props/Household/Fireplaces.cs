using Content.Lights;
using Content.Plants;
using static Content.Pictures.Home;
using static Content.Pictures.LivingRoom;

namespace Content.Household;

/// <summary>
/// A fireplace in a house, and a basket with more logs for it. A tap lights the fire, or puts it out. Each log burns for a while, and with
/// the last one the fire goes out.
/// </summary>
public static class Fireplaces
{
    private const int LOG_LIMIT = 3; // how many logs lie in the fireplace at most

    // The opening with the fire, in pixels. Its lower edge is at the foot of the fireplace.
    private const float OPENING_WIDTH = 212;
    private const float OPENING_HEIGHT = 158;
    private const float OPENING_Y = -OPENING_HEIGHT / 2;

    /// <summary>A log, which can be put into the fireplace.</summary>
    public static readonly ToyKind Log = new(Pictures.Home.Log, Stuff.Wood) { SetUp = toy => toy.FitsInto(_hearth) };

    private static readonly Asset<SocketTag> _hearth = SocketTagValues.DefineTag("HEARTH");

    private static readonly Puff _sparks =
        new("Sparks", new(Pictures.Campsite.FireSpark) { Count = 1, Size = 0.14f, Speed = 1.1f, SpreadDegrees = 24 });

    /// <summary>Adds the fireplace, with its foot at this position. Two logs lie in it.</summary>
    /// <returns>The mantelpiece, on which things can stand.</returns>
    public static Surface AddFireplace(this Stage room, float x, float y)
    {
        // The parts are added from back to front.
        Piece fireplace = room.AddFurniture("Fireplace", x, y, shadowRadius: 158).Layers(Fireplace).WobblesWhenPressed(Sounds.Door.Knock);
        Piece glow = fireplace.AddGroup("Glow").Glowing().Layers(FireGlow);
        Piece opening = fireplace.AddGroup("Opening").TouchArea(0, OPENING_Y, OPENING_WIDTH, OPENING_HEIGHT);
        Piece ashes = fireplace.Put(LogBurnt, 0, -14);
        Holder hearth = fireplace.AddContainer(0, -14, width: 150, reachAbove: 100)
            .TakesOnly(_hearth).Capacity(LOG_LIMIT).ReceivesWithSound(Sounds.Tap.Wood);
        hearth.AddToy(Log, -28);
        hearth.AddToy(Log, 28);
        Piece flames = fireplace.AddGroup("Flames").Glowing().IgnoredByFingers(); // so that a finger reaches the logs behind them
        Piece flame = flames.Put(Fire1);
        ActionParticleSystemControl sparks = AddControl(_sparks.StreamFrom(fireplace.AddGroup("Sparks", 0, -70), perSecond: 3));
        ActionParticleSystemControl flare = AddControl(Puff.Sparkles.AddTo(fireplace.AddGroup("Flare", 0, -60)));
        fireplace.Layers(FireplaceFront);
        opening.Pressed().Wobbles(ashes).Wobbles(flames).Sounds(Sounds.Tap.Wood);

        FirePlace fire = fireplace.AddFire(opening, hearth, sparks, flare);
        Switch lit = fireplace.AddSwitch().Shows(glow).Shows(flames).Shows(fireplace.AddLight(0, -60, size: 0.5f))
            .Animates(flame, secondsEach: 0.16f, Fire1, Fire2, Fire3);
        lit.FollowsSparks(sparks);
        lit.AnswersMatchesAndWater(fire, flames);
        lit.TurnedOn.Sounds(Sounds.House.Ignite);
        lit.TurnedOff.Sounds(Sounds.House.BlowOut).Puffs(Puff.Steam, 0, -70);
        return fireplace.AddShelf(left: -152, right: 152, y: -210);
    }

    /// <summary>Adds a basket with two logs, in which a baby can hide.</summary>
    public static void AddLogBasket(this Stage room, float x, float y)
    {
        Holder logs = room.AddToy(Baskets.Wicker, x, y).Named("Log basket").Inside;
        logs.AddToy(Log, -14);
        logs.AddToy(Log, 14);
        logs.AddHidingPlaceAmongThings(0, 8, bottom: 40).ForBabies();
    }

    /// <summary>Adds the component that burns the logs.</summary>
    /// <param name="opening">Where a tap lights the fire, or puts it out.</param>
    /// <param name="sparks">Fly up while the fire burns.</param>
    /// <param name="flare">Is seen when a burning fire gets another log.</param>
    private static FirePlace AddFire(
        this Piece fireplace, Piece opening, Holder hearth, ActionParticleSystemControl sparks, ActionParticleSystemControl flare)
    {
        FirePlace fire = fireplace.Add<FirePlace>();
        fire.clickable = opening.Clickable;
        fire.socket = hearth.Socket;
        fire.firePsControl = [sparks, flare];
        fire.fireAudioControl = fireplace.AddSoundPlayer(Sounds.House.Fire);
        return fire;
    }

    /// <summary>Lets a burning match or candle light the fire, and water put it out.</summary>
    /// <param name="lit">Is on while the fire burns.</param>
    private static void AnswersMatchesAndWater(this Switch lit, FirePlace fire, Piece flames)
    {
        // A match does what a tap does, which lights the fire only if there are logs. While the fire burns, a match does nothing.
        lit.Kindled(0, OPENING_Y, OPENING_WIDTH, OPENING_HEIGHT).Does(fire.clickable.SimulateTap);

        // Water never lights the fire, as this area is there only together with the flames.
        Piece wateredArea = flames.AddLure(Soils.WATERING_LURE, 0, -100, OPENING_WIDTH, height: 200);
        wateredArea.GetsWet().Does(fire.ToggleFire);
    }

    /// <summary>
    /// Turns the switch on and off together with the sparks of the fire. The fire itself raises no event when it burns down, but its sparks
    /// always end.
    /// </summary>
    private static void FollowsSparks(this Switch lit, ActionParticleSystemControl sparks)
    {
        ActionConditions change = lit.AddIdempotentAction(); // so that a fire that is lit already makes no sound again
        lit.Owner.WhenStarted(sparks.control).Does(change.Execute);
        lit.Owner.WhenRevertStarted(sparks.control).Does(change.Revert);
    }

    /// <summary>Adds an action that starts and stops some particles.</summary>
    private static ActionParticleSystemControl AddControl(ParticleSystemEntity particles)
    {
        particles.autoCreate = true;
        particles.autoPlay = false;
        return particles.GameObject.AddComponent<ActionParticleSystemControl>();
    }
}
