using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>
/// An arcade machine with six moles, and a toy hammer for it. After a coin is paid, the moles look out of their holes, and a child hits
/// them with a finger or with the hammer.
/// </summary>
public static class MoleMachines
{
    private const float MOLE_SPACING = 92; // pixels
    private const float DEPTH_IN_HOLE = 84; // pixels that a hidden mole is below its hole
    private const float SECONDS_TO_RISE = 0.28f;
    private const float SECONDS_OUTSIDE = 1.1f; // before a mole that nobody hits goes back
    private const int GAME_SECONDS = 30;
    private const float SECONDS_BETWEEN_MOLES = 0.6f;

    // Heights of the holes, in pixels from the foot of the machine.
    private const float BACK_ROW_Y = -203;
    private const float FRONT_ROW_Y = -124;

    private static readonly Asset<SocketTag> _hammer = SocketTagValues.DefineTag("HAMMER");

    private static readonly MoleLook[] _backRow =
        [new(Mole1Hidden, Mole1Up, Mole1Hit), new(Mole2Hidden, Mole2Up, Mole2Hit), new(Mole6Hidden, Mole6Up, Mole6Hit)];

    private static readonly MoleLook[] _frontRow =
        [new(Mole3Hidden, Mole3Up, Mole3Hit), new(Mole5Hidden, Mole5Up, Mole5Hit), new(Mole4Hidden, Mole4Up, Mole4Hit)];

    public static void AddMoleMachine(this Stage room, float x, float y)
    {
        Piece machine = room.AddFurniture("Mole machine", x, y, shadowRadius: 150);
        Piece cabinet = machine.Put(MoleGameBack);
        Piece screen = machine.AddGroup("Screen", 0, -333).Glowing();
        Piece screenPicture = screen.Put(MoleGameScreenOff);
        WhackAMole game = machine.Add<WhackAMole>();
        game.scoreText = screen.AddDigits("000", -55, 11, size: 42);
        game.timerText = screen.AddDigits("000", 55, 11, size: 42);

        ActionTransform[] backRow = machine.AddMoles(_backRow, BACK_ROW_Y);
        machine.Put(MoleGameMiddle);
        ActionTransform[] frontRow = machine.AddMoles(_frontRow, FRONT_ROW_Y);
        machine.Put(MoleGameFront);
        machine.AddShelf(left: -140, right: 140, y: -428); // on top of the machine
        (Holder slot, Switch paid) = machine.AddCoinSlot(0, -40);

        // At a touch of the machine, its coin slot wobbles as well, to show where a game begins.
        machine.Pressed().Wobbles(cabinet).Wobbles(paid.Owner).Sounds(Sounds.Tap.Metal);

        // WhackAMole turns the screen on and off, but has no event for the beginning and the end of a game. So the coin slot follows the
        // screen.
        ActionSpriteSwap screenSwitch = screenPicture.Add<ActionSpriteSwap>();
        screenSwitch.original = MoleGameScreenOff;
        screenSwitch.swap = MoleGameScreenOn;
        screen.When(screenSwitch.OnExecuteEnd).TurnsOn(paid).Sounds(Sounds.PhoneGame.Started);
        screen.When(screenSwitch.OnRevertEnd).TurnsOff(paid);

        game.onOffScreen = screenSwitch;
        game.coinSocket = slot.Socket;
        game.moleActionTransforms = [.. backRow, .. frontRow];
        game.playTime = GAME_SECONDS;
        game.timeBetweenMoles = SECONDS_BETWEEN_MOLES;
        game.AddEnd(machine);
    }

    /// <summary>Adds the sound and the confetti at the end of a game.</summary>
    private static void AddEnd(this WhackAMole game, Piece machine)
    {
        game.endGameSound = machine.AddSoundPlayer(Sounds.PhoneGame.Best);
        game.endGameParticleTop = Puff.Confetti.AddTo(machine.AddGroup("Confetti", 0, -440));
        game.endGameParticleBot = Puff.Sparkles.AddTo(machine.AddGroup("Sparkles", 0, -160));
    }

    /// <summary>Makes a soft toy hammer. It hits each mole that it is held over.</summary>
    public static Toy NewHammer() => Toy.FromPicture(Hammer, Stuff.Plastic).SoundsWhenTapped(Sounds.Toy.Squeak).NoticedBy(_hammer);

    /// <summary>Adds a row of moles, whose middle is the middle of the machine.</summary>
    private static ActionTransform[] AddMoles(this Piece machine, MoleLook[] looks, float y)
    {
        float middle = (looks.Length - 1) / 2f;
        var moles = new ActionTransform[looks.Length];
        for (int i = 0; i < looks.Length; i++) moles[i] = machine.AddMole(looks[i], (i - middle) * MOLE_SPACING, y);
        return moles;
    }

    /// <summary>Adds a mole in its hole.</summary>
    /// <returns>The action that lets the mole rise. After a while, the mole goes back by itself.</returns>
    private static ActionTransform AddMole(this Piece machine, MoleLook look, float x, float y)
    {
        Piece mole = machine.AddGroup("Mole", x, y);
        Piece peeping = mole.Put(look.Peeping);
        Piece body = mole.AddGroup("Body", 0, DEPTH_IN_HOLE); // covers the peeping picture when it has risen
        Piece picture = body.Put(look.Up);

        // The action moves the body, but it has to be on the mole itself: there, the game looks for the area that takes touches.
        ActionTransform rise = mole.Add<ActionTransform>();
        rise.target = body.Transform;
        rise.property = new()
        {
            duration = SECONDS_TO_RISE,
            outDelay = SECONDS_OUTSIDE,
            inEase = EaseType.BackOut,
            outEase = EaseType.EaseIn,
        };
        rise.m_transform.doPosition = true;
        rise.m_transform.Position.origin = Board.Offset(0, DEPTH_IN_HOLE);
        rise.m_transform.Position.offset = Vector2.Zero;
        Motions.EndOf(rise).Wire(rise.Revert); // which waits for SECONDS_OUTSIDE first

        ActionSpriteSwap hit = mole.Add<ActionSpriteSwap>();
        hit.target = picture.Transform;
        hit.original = look.Up;
        hit.swap = look.Hit;
        mole.When(hit.OnExecuteEnd).Sounds(Sounds.Toy.Squeak).Puffs(Puff.Sparkles, 0, -80);

        mole.TouchArea(0, -46, width: 90, height: 96).Pressed().Wobbles(peeping).Wobbles(picture).Sounds(Sounds.Tap.Pop);
        mole.AddHoverZone("Within the hammer's reach", Board.Box(0, -46, width: 70, height: 80), _hammer)
            .HeldOver.Does(mole.Clickable.SimulateTap);
        return rise;
    }

    /// <param name="Peeping">What is seen of the mole while it is in its hole.</param>
    private sealed record MoleLook(Picture Peeping, Picture Up, Picture Hit);
}
