using nkast.Aether.Physics2D.Collision;
using nkast.Aether.Physics2D.Dynamics;
using SolverContact = nkast.Aether.Physics2D.Dynamics.Contacts.Contact;

namespace Engine;

/// <summary>
/// Answers the questions that the solver, the library that computes the physics, asks about colliders during a step: which ones
/// collide, and with which friction. It also puts the solid contacts of the step into a list. The solver's world is locked while it
/// calls these methods, so none of them may change the world or call a hook of a behaviour.
/// </summary>
internal sealed class SolidContactFinder
{
    private readonly World _world;
    private readonly ContactList _contacts;
    private readonly OneWayPassages _passages = new();

    public SolidContactFinder(World world, ContactList contacts)
    {
        _world = world;
        _contacts = contacts;
        world.ContactManager.ContactFilter = (a, b) => ColliderOf(a).CanCollideWith(ColliderOf(b));
        world.ContactManager.PreSolve = PrepareContact;
    }

    public void BeforeStep()
    {
        _passages.NextStep();
        foreach (var pair in _contacts.Pairs) pair.WasFoundThisStep = false;
    }

    /// <summary>Adds the contacts of sleeping bodies, for which the solver doesn't call <see cref="PrepareContact"/>.</summary>
    public void AfterStep()
    {
        var listHead = _world.ContactList; // no contact itself: the ring of contacts begins and ends at it
        for (var contact = listHead.Next; contact != listHead; contact = contact.Next)
        {
            if (contact.IsTouching && contact.Enabled) AddToContacts(contact);
        }
    }

    private static Collider2D ColliderOf(Fixture fixture) => (Collider2D)fixture.Tag;

    private static PhysicsMaterial2D? MaterialOf(Collider2D collider) =>
        collider.SharedMaterial ?? collider.AttachedBody?.SharedMaterial;

    /// <summary>
    /// Decides whether a contact stops its colliders, and with which friction, before the solver computes what follows from it. The
    /// contact is added to the list here, because a short bounce may be over at the end of the step.
    /// </summary>
    private void PrepareContact(SolverContact contact, ref Manifold oldManifold)
    {
        if (!contact.IsTouching) return;
        var a = ColliderOf(contact.FixtureA);
        var b = ColliderOf(contact.FixtureB);
        contact.GetWorldManifold(out var solverNormal, out _);
        var fromAToB = solverNormal.FromSolver();

        var grip = Grip.Between(MaterialOf(a), MaterialOf(b));
        contact.Enabled = ApplyEffector(a, b, fromAToB, ref grip) && ApplyEffector(b, a, -fromAToB, ref grip);
        contact.Friction = grip.Friction;
        contact.Restitution = grip.Bounce;
        contact.TangentSpeed = grip.BeltSpeed;
        if (contact.Enabled) AddToContacts(contact);
    }

    /// <summary>Lets the effector of a surface, such as a conveyor belt, change how another collider is affected by this surface.</summary>
    /// <param name="outwards">The direction from the surface to the other collider.</param>
    /// <returns>Whether the surface stops the other collider. A one-way platform may let it through.</returns>
    private bool ApplyEffector(Collider2D surface, Collider2D other, Vector2 outwards, ref Grip grip)
    {
        if (surface.Effector is not { } effector || !effector.ActsOn(other)) return true;
        effector.AdjustGrip(outwards, ref grip);
        return effector is not PlatformEffector2D platform || !_passages.LetsThrough(platform, surface, other, outwards);
    }

    private void AddToContacts(SolverContact contact)
    {
        var a = ColliderOf(contact.FixtureA);
        var b = ColliderOf(contact.FixtureB);
        var pair = _contacts.AddOrConfirm(a, b, out var isFirstThisStep);
        if (!isFirstThisStep) return;

        contact.GetWorldManifold(out var normal, out var points);
        var point = contact.Manifold.PointCount == 2 ? (points[0] + points[1]) * 0.5f : points[0];
        var velocity = contact.FixtureB.Body.LinearVelocity - contact.FixtureA.Body.LinearVelocity;

        // The solver may name the two colliders in another order than the pair does.
        var sign = ReferenceEquals(pair.A, a) ? 1 : -1;
        pair.Point = point.FromSolver();
        pair.Normal = normal.FromSolver() * sign;
        pair.RelativeVelocity = velocity.FromSolver() * sign;
    }
}
