using Content.Plants;
using static Content.Pictures.Garage;

namespace Content.Vehicles;

// What can be broken on a car, and what mends it. Each kind of damage has a picture on the car, which is called its mark. The workshop
// decides which marks a car shows.
public static partial class GarageCars
{
    private const float WASH_SECONDS = 0.01f; // a spot of dirt is gone at once
    private const float MEND_SECONDS = 1.2f; // from when a tool or a plug is at the right place until the damage is gone

    /// <summary>
    /// What the screen of the workshop shows for each kind of damage. The workshop knows damage by its number, so these must have the same
    /// order as the marks in <see cref="AddDamage"/>.
    /// </summary>
    internal static readonly Picture[] IssuePictures = [IssueTyre, IssuePaint, IssueEngine, IssueLamp, IssueWindow];

    /// <summary>Adds the marks of all kinds of damage, and makes tools, plugs and water mend them.</summary>
    /// <param name="body">The car without its wheels.</param>
    /// <param name="car">The object that drives about, with the frame in it.</param>
    /// <param name="frame">The body and the wheels.</param>
    private static void AddDamage(this Piece body, Piece car, Piece frame, Design design)
    {
        Piece marks = frame.AddGroup("Issues").FoundBy(IssuesKind); // on the frame, to be drawn over the wheels
        Piece tyre = marks.AddMark(MarkTyre, design.Tyre);
        Piece scratch = marks.AddMark(MarkPaint, design.Scratch);
        Piece engine = marks.AddMark(MarkEngine1, design.Engine);
        Piece lamp = marks.AddMark(MarkLamp, design.Lamp);
        Piece window = marks.AddMark(MarkWindow, design.Window);
        body.Always().Animates(engine, secondsEach: 0.3f, MarkEngine1, MarkEngine2, MarkEngine3);

        // Each plug has its socket a little above or below the mark. That of the tyre is on the frame as well, in front of the wheel.
        var plugDistance = new Vector2(0, 30); // pixels downwards
        Vector2 valve = design.Tyre - plugDistance;
        Vector2 engineSocket = design.Engine + plugDistance;
        frame.MendedByPlug("Valve", valve, CarCare.NozzleTag, tyre, Sounds.Garage.Pump);
        body.MendedByPlug("Socket", engineSocket, CarCare.PlugTag, engine, Sounds.Vehicle.CarEngine);

        // Water cools a hot engine.
        body.AddLure(Soils.WATERING_LURE, design.Engine.X, design.Engine.Y - 50, width: 110, height: 130).GetsWet().Mends(engine);

        body.MendedByTools(tyre, valve);
        body.MendedByTools(scratch, design.Scratch);
        body.MendedByTools(engine, design.Engine);
        body.MendedByTools(lamp, design.Lamp);
        body.MendedByTools(window, design.Window);
        body.AddDirt(scratch, design.Dirt);
        car.ShowsMarksInWorkshop(marks);
    }

    private static Piece AddMark(this Piece marks, Picture look, Vector2 at) => marks.Put(look, at.X, at.Y).Hidden().IgnoredByFingers();

    /// <summary>Adds a socket for the pump's nozzle or the charger's plug, which mends the damage of a mark.</summary>
    private static void MendedByPlug(this Piece body, string name, Vector2 at, SocketTag? plug, Piece mark, SoundAsset sound)
    {
        Holder socket = new Holder(body.AddGroup(name, at.X, at.Y), Board.Box(0, 0, width: 120, height: 110), plug, CarCare.PlugSocketTag)
            .ReceivesWithSound(Sounds.Handling.Snap);
        socket.Received.Sounds(sound).After(MEND_SECONDS).Mends(mark);
    }

    /// <summary>Lets any tool that is held over this point mend the damage of a mark.</summary>
    private static void MendedByTools(this Piece body, Piece mark, Vector2 at)
    {
        Holder place = body.AddHoverZone("Mending", Board.Box(0, 0, width: 110, height: 110), CarCare.ToolTag, at.X, at.Y);
        place.HeldOver.After(MEND_SECONDS).Mends(mark);
    }

    private static void Mends(this Moment repaired, Piece mark) =>
        repaired.Hides(mark).Sounds(Sounds.Magic.Success).Puffs(Puff.Sparkles);

    /// <summary>Adds spots of dirt, which appear together with a scratch. Washing off any of them mends the scratch as well.</summary>
    private static void AddDirt(this Piece body, Piece scratch, Vector2[] places)
    {
        foreach ((int i, Vector2 at) in places.Index())
        {
            Piece spot = body.Put(i % 2 == 0 ? Dirt1 : Dirt4, at.X, at.Y).FoundBy(DirtKind).IgnoredByFingers();
            ActionSpriteTint washing = spot.AddTint(WASH_SECONDS);
            washing.tint.mode = ActionModuleSpriteTint.Mode.AlphaOnly;
            washing.tint.executeValue = Color.Clear;
            body.WhenWashed($"Dirt {i}", at.X, at.Y).Does(washing.Execute).Hides(scratch);

            // A new scratch brings new dirt. So does an old one whenever all marks are shown again.
            scratch.When(scratch.GetOrAdd<MonoBehaviourEvents>().onEnable).Does(washing.Revert);
        }
    }

    /// <summary>
    /// Shows the marks while the car's <see cref="DataHolderBool"/> is true. The workshop sets it. In the yard, where nobody can mend
    /// anything, the marks are hidden.
    /// </summary>
    private static void ShowsMarksInWorkshop(this Piece car, Piece marks)
    {
        DataHolderBool showsMarks = car.Add<DataHolderBool>();
        showsMarks.values = [false];
        ActionConditions showing = car.Add<ActionConditions>();
        GameObject shown = marks.Hidden().GameObject;
        showing.AddCase(When.HeldBool.OfSource.Yes).executeEvents!.WireSet(() => shown.IsActiveSelf, true);
        showing.AddCase(When.HeldBool.OfSource.No).executeEvents!.WireSet(() => shown.IsActiveSelf, false);
        showsMarks.ValueChanged.Wire(showing.Execute);
    }
}
