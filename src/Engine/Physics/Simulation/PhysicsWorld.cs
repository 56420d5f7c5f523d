using nkast.Aether.Physics2D;
using nkast.Aether.Physics2D.Dynamics;

namespace Engine;

/// <summary>
/// Holds all active bodies, colliders and joints of the game, and moves the bodies step by step. The movement itself is computed by
/// the solver, a library with a world of its own: the links carry each change from here to there, and the results back.
/// </summary>
internal sealed class PhysicsWorld
{
    private static PhysicsWorld? _current;

    // The solver's own gravity is 0. Each BodyLink applies gravity to its body, because each body can scale it.
    private readonly World _solver = new(Vector2.Zero.ToSolver());
    private readonly Body _ground; // holds the other end of joints that are tied to the world
    private readonly List<Collider2D> _colliders = [];
    private readonly List<BodyLink> _bodies = [];
    private readonly List<JointLink> _joints = [];
    private readonly List<(int Depth, BodyLink Body)> _movedBodies = []; // used only within FetchMotion
    private readonly ContactList _triggers = new(isTrigger: true);
    private readonly SolidContactFinder _solidContactFinder;

    private PhysicsWorld()
    {
        _ground = _solver.CreateBody();
        _solidContactFinder = new SolidContactFinder(_solver, Solids);
        Search = new ColliderSearch(_colliders);
    }

    public static PhysicsWorld Current => _current ??= new PhysicsWorld();

    public ColliderSearch Search { get; }

    /// <summary>The pairs of solid colliders that touch.</summary>
    public ContactList Solids { get; } = new(isTrigger: false);

    /// <summary>Changes whenever a body is added or removed.</summary>
    public int BodiesVersion { get; private set; }

    /// <summary>Runs all physics steps of a frame. Each step ends by calling the contact hooks of behaviours.</summary>
    public static void RunFrame()
    {
        if (_current is not { } world || Time.Delta <= 0) return;

        // Faster time takes more steps, and slower time takes shorter ones, so that no step is ever longer than at normal speed.
        var steps = Time.StepsPerFrame * (int)MathF.Ceiling(Time.Scale);
        var seconds = Time.Delta / steps;
        for (var i = 0; i < steps; i++) world.Step(seconds);
    }

    public ColliderLink Add(Collider2D collider)
    {
        _colliders.Add(collider);
        return new ColliderLink(collider, _solver);
    }

    public BodyLink Add(Rigidbody2D body)
    {
        BodiesVersion++;
        _bodies.Add(new BodyLink(body, _solver));
        return _bodies[^1];
    }

    public JointLink Add(Joint2D joint)
    {
        _joints.Add(new JointLink(joint, _ground));
        return _joints[^1];
    }

    public void Remove(ColliderLink link)
    {
        _colliders.Remove(link.Collider);
        InterruptContacts(link.Collider);
        link.Fixtures.Remove();
    }

    public void Remove(BodyLink link)
    {
        BodiesVersion++;
        _bodies.Remove(link);
        InterruptContacts(link.Owner);
        foreach (JointLink joint in _joints) joint.RemoveIfTiedTo(link.SolverBody); // before the solver forgets the body
        link.SolverBody.WakeWithNeighbours();
        _solver.Remove(link.SolverBody);
    }

    public void Remove(JointLink link)
    {
        _joints.Remove(link);
        link.RemoveSolverJoint();
    }

    /// <summary>Ends all contacts of a collider or a body. Behaviours are told after the next step.</summary>
    public void InterruptContacts(Component colliderOrBody)
    {
        Solids.Interrupt(colliderOrBody);
        _triggers.Interrupt(colliderOrBody);
    }

    [WhenGameEnds]
    private static void Forget() => _current = null;

    /// <summary>Lets effectors, such as winds and conveyor belts, push the bodies that are in contact with them.</summary>
    private static void ApplyEffectors(ContactList contacts, float seconds)
    {
        foreach (ContactPair pair in contacts.Pairs)
        {
            if (pair.IsInterrupted) continue;
            if (pair.A.Effector is { } first) Apply(first, pair.SeenFromA);
            if (pair.B.Effector is { } second) Apply(second, pair.SeenFromB);
        }

        void Apply(Effector2D effector, in Contact2D contact)
        {
            if (contact.Body is not { IsDynamic: true } body || !effector.ActsOn(contact.Collider)) return;
            effector.Push(body, contact, seconds);
        }
    }

    /// <summary>Runs one physics step of this length.</summary>
    private void Step(float seconds)
    {
        ApplyEffectors(_triggers, seconds);
        ApplyEffectors(Solids, seconds);
        SendChanges();

        // Continuous physics keeps fast bodies from passing through thin walls within a step. It is off while no body is fast, because
        // it allocates memory, and because a body that moves slightly beside a wall would never sleep.
        Settings.ContinuousPhysics = _bodies.Exists(static body => body.IsFast);

        _solidContactFinder.BeforeStep();
        _solver.Step(seconds);
        _solidContactFinder.AfterStep();

        FetchMotion();
        foreach (JointLink joint in _joints) joint.BreakIfOverloaded(seconds);
        TriggerOverlapFinder.FindOverlaps(_colliders, _triggers);
        ReportContacts();
    }

    /// <summary>Sends what game code has changed to the solver. Motion goes last, because each of the others may wake bodies.</summary>
    private void SendChanges()
    {
        foreach (BodyLink body in _bodies) body.SendSettingsAndPose();
        foreach (Collider2D collider in _colliders) collider.Link!.Fixtures.Update();
        foreach (JointLink joint in _joints) joint.Update();
        foreach (BodyLink body in _bodies) body.SendMotion();
    }

    /// <summary>
    /// Gives the bodies' objects the motion that the solver has computed. Parents are placed before their children: otherwise they
    /// would move children that are already in the right place.
    /// </summary>
    private void FetchMotion()
    {
        foreach (BodyLink body in _bodies)
        {
            body.FetchMotion();
            if (body.MayHaveMoved) _movedBodies.Add((DepthOf(body.Owner.Transform), body));
        }
        _movedBodies.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
        foreach (var (_, body) in _movedBodies) body.ApplyPoseToObject();
        _movedBodies.Clear();

        static int DepthOf(Transform transform) => transform.Parent is { } parent ? DepthOf(parent) + 1 : 0;
    }

    /// <summary>
    /// Calls the contact hooks of behaviours. Triggers come before solid contacts: a thing that falls through water onto the ground
    /// is told of the water first.
    /// </summary>
    private void ReportContacts()
    {
        _triggers.CloseStep();
        Solids.CloseStep();
        _triggers.ReportEnds();
        Solids.ReportEnds();
        _triggers.ReportTouches();
        Solids.ReportTouches();
    }
}
