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

    private static readonly Picture[] _keys =
        [LockKey0, LockKey1, LockKey2, LockKey3, LockKey4, LockKey5, LockKey6, LockKey7, LockKey8, LockKey9];
    private static readonly Picture[] _pressedKeys =
        [
            LockKey0Pressed, LockKey1Pressed, LockKey2Pressed, LockKey3Pressed, LockKey4Pressed,
            LockKey5Pressed, LockKey6Pressed, LockKey7Pressed, LockKey8Pressed, LockKey9Pressed,
        ];
    private static readonly Picture[] _signs = [Sign0, Sign1, Sign2, Sign3, Sign4, Sign5, Sign6, Sign7, Sign8, Sign9]; // for the note

    private static readonly Color[] _keyColors = // the first five keys have these colours, and the other five again
        [Color.Hex(0xf27a68), Color.Hex(0xffb43a), Color.Hex(0x35aa9e), Color.Hex(0x5b8fe0), Color.Hex(0xa67fe0)];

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
        safe.When(cipher.OnUnlock).Does(open.AddIdempotentAction().Execute);
        safe.When(cipher.OnLock).Sounds(Sounds.Puzzle.Wrong).Shakes(safe, degrees: 2, seconds: 0.5f);
    }

    /// <summary>Adds the note that shows the code, by the middle of its upper edge.</summary>
    public static void AddCodeNote(this Stage room, float x, float y)
    {
        const float SIGN_SPACING = 44; // pixels

        Piece note = room.AddGroup("Code note", x, y).Layers(LockNote);
        for (int i = 0; i < CODE.Length; i++)
        {
            int key = CODE[i] - '0';
            note.Put(_signs[key], SIGN_SPACING * (i - 1), 35).Tinted(_keyColors[key % _keyColors.Length]);
        }
        note.WobblesWhenPressed(Sounds.Tap.Rustle);
    }

    /// <summary>Adds the keys in a circle, clockwise from the top.</summary>
    private static void AddKeys(this Piece safe, CipherLock cipher)
    {
        for (int i = 0; i < _keys.Length; i++)
        {
            (float right, float up) = MathF.SinCos(MathF.Tau * i / _keys.Length);
            string digit = $"{i}";
            Moment pressed = safe.AddButton(_keys[i], _pressedKeys[i], KEYS_RADIUS * right, DOOR_Y - KEYS_RADIUS * up);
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
        ActionConditions.Module firstKey = answer.AddCase(KeyIs(0));

        ActionConditions atReturn = open.State.GameObject.AddComponent<ActionConditions>();
        ActionConditions.Module isShut = atReturn.AddCase(Switch.IsOn.No);
        safe.AfterLoad().Does(atReturn.Execute);
        for (int i = 0; i < CODE.Length; i++)
        {
            plate.Put(LockLightOff, LAMP_SPACING * (i - 1));
            GameObject right = AddLight(LockLightRight, i);
            GameObject wrong = AddLight(LockLightWrong, i);
            foreach (GameObject light in new GameObject[] { right, wrong })
            {
                firstKey.executeEvents.WireSet(() => light.IsActiveSelf, false);
                firstKey.revertEvents.WireSet(() => light.IsActiveSelf, false);
                isShut.executeEvents.WireSet(() => light.IsActiveSelf, false);
                open.TurnedOff.Event.WireSet(() => light.IsActiveSelf, false);
            }
            ActionConditions.Module thisKey = answer.AddCase(KeyIs(i)); // after the case of the first key, which switches all lights off
            thisKey.executeEvents.WireSet(() => right.IsActiveSelf, true);
            thisKey.revertEvents.WireSet(() => wrong.IsActiveSelf, true);
        }

        GameObject AddLight(Picture light, int i) => plate.Put(light, LAMP_SPACING * (i - 1)).Glowing().Hidden().GameObject;

        // Asks which character of the code was entered, counted from 0.
        static RawConditions.Block KeyIs(int index) => When.Member((CipherLock it) => it.counter).OfSource.Is(index);
    }
}
