using nkast.Aether.Physics2D.Collision;
using nkast.Aether.Physics2D.Dynamics;
using SolverContact = nkast.Aether.Physics2D.Dynamics.Contacts.Contact;

namespace Engine;

/// <summary>
/// Tells the solver which colliders meet and how they grip, and notes the solid contacts of a step. The solver calls in here
/// with its world locked, so nothing here may change the world or run a hook.
/// </summary>
internal sealed class SolidContactFinder
{
    private readonly World _world;
    private readonly ContactList _contacts;
    private readonly OneWayPassages _passages = new();

    public SolidContactFinder(World world, ContactList book)
    {
        _world = world;
        _contacts = book;
        world.ContactManager.ContactFilter = (a, b) => ColliderOf(a).CanCollideWith(ColliderOf(b));
        world.ContactManager.PreSolve = Prepare;
    }

    public void BeforeStep()
    {
        _passages.NextStep();
        foreach (var pair in _contacts.Pairs) pair.WasFoundThisStep = false;
    }

    /// <summary>Adds the contacts that the solver has passed over because both sides sleep.</summary>
    public void AfterStep()
    {
        var head = _world.ContactList;
        for (var contact = head.Next; contact != head; contact = contact.Next)
        {
            if (contact.IsTouching && contact.Enabled) AddToContacts(contact);
        }
    }

    private static Collider2D ColliderOf(Fixture fixture) => (Collider2D)fixture.Tag;

    private static PhysicsMaterial2D? MaterialOf(Collider2D collider) =>
        collider.SharedMaterial ?? collider.AttachedBody?.SharedMaterial;

    /// <summary>Noting it here also catches a bounce that is over before the step ends.</summary>
    private void Prepare(SolverContact contact, ref Manifold before)
    {
        if (!contact.IsTouching) return;
        var (a, b) = (ColliderOf(contact.FixtureA), ColliderOf(contact.FixtureB));
        var grip = Grip.Between(MaterialOf(a), MaterialOf(b));
        contact.GetWorldManifold(out var normal, out _);
        contact.Enabled = IsStoppedBy(a, b, normal.FromSolver(), ref grip) && IsStoppedBy(b, a, -normal.FromSolver(), ref grip);
        (contact.Friction, contact.Restitution, contact.TangentSpeed) = grip;
        if (contact.Enabled) AddToContacts(contact);
    }

    private bool IsStoppedBy(Collider2D surface, Collider2D other, Vector2 outwards, ref Grip grip)
    {
        if (surface.Effector is not { } effector || !effector.ActsOn(other)) return true;
        effector.AdjustGrip(outwards, ref grip);
        return effector is not PlatformEffector2D platform || !_passages.LetsThrough(platform, surface, other, outwards);
    }

    private void AddToContacts(SolverContact contact)
    {
        var a = ColliderOf(contact.FixtureA);
        var pair = _contacts.AddOrConfirm(a, ColliderOf(contact.FixtureB), out var isFirstThisStep);
        if (!isFirstThisStep) return;

        contact.GetWorldManifold(out var normal, out var points);
        var sign = ReferenceEquals(pair.A, a) ? 1 : -1;
        pair.Point = (contact.Manifold.PointCount == 2 ? (points[0] + points[1]) * 0.5f : points[0]).FromSolver();
        pair.Normal = normal.FromSolver() * sign;
        pair.RelativeVelocity = (contact.FixtureB.Body.LinearVelocity - contact.FixtureA.Body.LinearVelocity).FromSolver() * sign;
    }
}
