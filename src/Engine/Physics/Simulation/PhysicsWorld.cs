using nkast.Aether.Physics2D;
using nkast.Aether.Physics2D.Dynamics;

namespace Engine;

/// <summary>All active bodies, colliders and joints of the game, and the step that moves them.</summary>
internal sealed class PhysicsWorld
{
    private static PhysicsWorld? _current;

    // Gravity is applied body by body: the solver has no gravity scale.
    private readonly World _solver = new(Vector2.Zero.ToSolver());
    private readonly Body _ground;
    private readonly List<Collider2D> _colliders = [];
    private readonly List<BodyLink> _bodies = [];
    private readonly List<JointLink> _joints = [];
    private readonly List<(int Depth, BodyLink Body)> _moved = [];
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

    public ContactList Solids { get; } = new(isTrigger: false);

    /// <summary>Changes whenever a body comes or goes.</summary>
    public int BodiesVersion { get; private set; }

    /// <summary>Runs a frame's steps, each followed by its contact hooks.</summary>
    public static void RunFrame()
    {
        if (_current is not { } world || Time.Delta <= 0) return;
        var steps = Time.StepsPerFrame * (int)MathF.Ceiling(Time.Scale); // slowed time takes shorter steps, sped up more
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
        link.RemoveFixtures();
    }

    public void Remove(BodyLink link)
    {
        BodiesVersion++;
        _bodies.Remove(link);
        InterruptContacts(link.Owner);
        foreach (JointLink joint in _joints) joint.RemoveIfTiedTo(link.SolverBody);
        link.SolverBody.WakeWithNeighbours();
        _solver.Remove(link.SolverBody);
    }

    public void Remove(JointLink link)
    {
        _joints.Remove(link);
        link.RemoveSolverJoint();
    }

    public void InterruptContacts(Component party)
    {
        Solids.Interrupt(party);
        _triggers.Interrupt(party);
    }

    [WhenGameEnds]
    private static void Forget() => _current = null;

    private static void ApplyEffectors(ContactList book, float seconds)
    {
        foreach (ContactPair pair in book.Pairs)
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

    private void Step(float seconds)
    {
        ApplyEffectors(_triggers, seconds);
        ApplyEffectors(Solids, seconds);
        SendChanges();

        // Looking ahead for thin walls leaves garbage, and what bobs beside one never sleeps.
        Settings.ContinuousPhysics = _bodies.Exists(static body => body.IsFast);

        _solidContactFinder.BeforeStep();
        _solver.Step(seconds);
        _solidContactFinder.AfterStep();

        FetchMotion();
        foreach (JointLink joint in _joints) joint.BreakIfOverloaded(seconds);
        TriggerOverlapFinder.FindOverlaps(_colliders, _triggers);
        ReportContacts();
    }

    /// <summary>Motion goes last, since each of the others may wake bodies.</summary>
    private void SendChanges()
    {
        foreach (BodyLink body in _bodies) body.SendSettingsAndPose();
        foreach (Collider2D collider in _colliders) collider.Link!.SendShape();
        foreach (JointLink joint in _joints) joint.Send();
        foreach (BodyLink body in _bodies) body.SendMotion();
    }

    /// <summary>Parents are placed first, or they would carry off the children placed before them.</summary>
    private void FetchMotion()
    {
        foreach (BodyLink body in _bodies)
        {
            body.FetchMotion();
            if (body.HasMoved) _moved.Add((DepthOf(body.Owner.Transform), body));
        }
        _moved.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
        foreach (var (_, body) in _moved) body.ApplyPoseToObject();
        _moved.Clear();

        static int DepthOf(Transform transform) => transform.Parent is { } parent ? DepthOf(parent) + 1 : 0;
    }

    /// <summary>Triggers come before solids: a thing that falls through water onto its bed hears of the water first.</summary>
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
