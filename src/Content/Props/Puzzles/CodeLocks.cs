using static Content.Pictures.Cellar;

namespace Content.Puzzles;

/// <summary>
/// A safe whose round door is surrounded by ten picture keys. A note on the wall shows the code: three of the pictures, in the order in
/// which to press them. For each pressed key, a lamp shows whether it was the right one.
/// </summary>
public static class CodeLocks
{
    private const string CODE = "034"; // the numbers of the keys
    private const float DOOR_Y = -222; // pixels: the middle of the door and of the keys around it
    private const float KEYS_RADIUS = 156; // pixels

    private static readonly Color _red = Color.Hex(0xf27a68);
    private static readonly Color _orange = Color.Hex(0xffb43a);
    private static readonly Color _green = Color.Hex(0x35aa9e);
    private static readonly Color _blue = Color.Hex(0x5b8fe0);
    private static readonly Color _violet = Color.Hex(0xa67fe0);

    // The number of a key is its index in this list.
    private static readonly Key[] _keys =
    [
        new(LockKey0, LockKey0Pressed, Sign0, _red),
        new(LockKey1, LockKey1Pressed, Sign1, _orange),
        new(LockKey2, LockKey2Pressed, Sign2, _green),
        new(LockKey3, LockKey3Pressed, Sign3, _blue),
        new(LockKey4, LockKey4Pressed, Sign4, _violet),
        new(LockKey5, LockKey5Pressed, Sign5, _red),
        new(LockKey6, LockKey6Pressed, Sign6, _orange),
        new(LockKey7, LockKey7Pressed, Sign7, _green),
        new(LockKey8, LockKey8Pressed, Sign8, _blue),
        new(LockKey9, LockKey9Pressed, Sign9, _violet),
    ];

    /// <summary>Adds the safe by the middle of its foot.</summary>
    /// <param name="fill">Puts things onto the ledge behind the door.</param>
    public static void AddCodeLock(this Stage room, float x, float y, Action<Surface> fill)
    {
        Piece safe = room.AddFurniture("Code lock", x, y, shadowRadius: 130).Layers(LockInside);
        Piece inside = safe.AddGroup("Inside");
        fill(inside.AddShelf(left: -84, right: 84, y: -186));
        safe.Layers(LockBody).WobblesWhenPressed(Sounds.Tap.Wood);

        CipherLock cipher = safe.Add<CipherLock>();
        cipher.cipherCode = CODE;
        safe.AddKeys(cipher);

        Switch open = safe.AddSwitch();
        open.TurnedOn.Sounds(Sounds.Puzzle.Solved).Puffs(Puff.Sparkles, 0, DOOR_Y);
        open.TurnedOff.Sounds(Sounds.Door.CupboardClose).Does(cipher.ResetCipher);
        Piece door = safe.AddGroup("Door", 0, DOOR_Y);
        Piece openDoor = open.SwingsOpen(door, inside, LockDoor1, LockDoor2, LockDoor3, LockDoor4).Open;
        openDoor.Pressed().TurnsOff(open);
        safe.AddLamps(cipher, open);

        // After a load, the code can be entered again while the door is open. Nothing must happen then.
        safe.When(cipher.OnUnlock).Does(open.AddIdempotentAction().Execute);
        Moment wrongCode = safe.When(cipher.OnLock);
        wrongCode.Sounds(Sounds.Puzzle.Wrong).Shakes(safe, degrees: 2, seconds: 0.5f);
    }

    /// <summary>Adds the note that shows the code, by the middle of its upper edge.</summary>
    public static void AddCodeNote(this Stage room, float x, float y)
    {
        const float SIGN_SPACING = 44; // pixels

        Piece note = room.AddGroup("Code note", x, y).Layers(LockNote);
        for (int i = 0; i < CODE.Length; i++)
        {
            Key key = _keys[CODE[i] - '0'];
            note.Put(key.Sign, CharacterX(i, SIGN_SPACING), 35).Tinted(key.Color);
        }
        note.WobblesWhenPressed(Sounds.Tap.Rustle);
    }

    /// <summary>Returns where something stands for one character of the code, in a row with its middle at 0.</summary>
    private static float CharacterX(int index, float spacing) => spacing * (index - (CODE.Length - 1) / 2f);

    /// <summary>Adds the keys in a circle, clockwise from the top.</summary>
    private static void AddKeys(this Piece safe, CipherLock cipher)
    {
        for (int i = 0; i < _keys.Length; i++)
        {
            (float right, float up) = MathF.SinCos(MathF.Tau * i / _keys.Length); // the angle is 0 at the top
            string digit = $"{i}";
            Moment pressed = safe.AddButton(_keys[i].Look, _keys[i].Pressed, KEYS_RADIUS * right, DOOR_Y - KEYS_RADIUS * up);
            pressed.Sounds(Sounds.Puzzle.Keys[i]).Event.WireCall(() => cipher.SetCipher(digit));
        }
    }

    /// <summary>
    /// Adds a lamp for each character of the code. The lamps stay lit after a wrong code, so that a child can look at them. They go out
    /// when a new code is begun, when the door shuts, and when the child comes back to a shut door.
    /// </summary>
    private static void AddLamps(this Piece safe, CipherLock cipher, Switch open)
    {
        const float LAMP_SPACING = 42; // pixels

        Piece plate = safe.AddGroup("Lamps", 0, -460).Layers(LockLightsPlate);
        ActionConditions answer = safe.Add<ActionConditions>(); // executed for a right key, reverted for a wrong one
        cipher.OnInsertedCorrectKey.Wire(answer.Execute);
        cipher.OnInsertedIncorrectKey.Wire(answer.Revert);

        // The first key of a code puts out the lamps of the code before. This case has to be the first, because a later one then lights the
        // lamp for the same key.
        ActionConditions.Module firstKey = answer.AddCase(KeyIs(0));
        FrameworkEventBase[] lampsGoOut =
            [firstKey.executeEvents, firstKey.revertEvents, safe.FoundShut(open), open.TurnedOff.Event];
        for (int i = 0; i < CODE.Length; i++)
        {
            float x = CharacterX(i, LAMP_SPACING);
            plate.Put(LockLightOff, x);
            GameObject right = plate.Put(LockLightRight, x).Glowing().Hidden().GameObject;
            GameObject wrong = plate.Put(LockLightWrong, x).Glowing().Hidden().GameObject;
            foreach (FrameworkEventBase raised in lampsGoOut)
                raised.WireSet(() => right.IsActiveSelf, false).WireSet(() => wrong.IsActiveSelf, false);

            ActionConditions.Module thisKey = answer.AddCase(KeyIs(i));
            thisKey.executeEvents.WireSet(() => right.IsActiveSelf, true);
            thisKey.revertEvents.WireSet(() => wrong.IsActiveSelf, true);
        }

        // Asks whether the key is for this character of the code, counted from 0. The lock counts the key only after it has raised its
        // event.
        static RawConditions.Block KeyIs(int index) => When.Member((CipherLock it) => it.counter).OfSource.Is(index);
    }

    /// <summary>Returns an event for when the child comes back to the place, and the door is shut.</summary>
    private static FrameworkEventBase FoundShut(this Piece safe, Switch open)
    {
        ActionConditions atReturn = open.State.GameObject.AddComponent<ActionConditions>(); // where Switch.IsOn looks for the switch
        ActionConditions.Module isShut = atReturn.AddCase(Switch.IsOn.No);
        safe.AfterLoad().Does(atReturn.Execute);
        return isShut.executeEvents;
    }

    /// <summary>A key of the safe.</summary>
    /// <param name="Sign">What the note shows for the key, drawn in white.</param>
    /// <param name="Color">The colour of the key, which its sign gets on the note.</param>
    private sealed record Key(Picture Look, Picture Pressed, Picture Sign, Color Color);
}
