using nkast.Aether.Physics2D.Dynamics;
using SolverVector = nkast.Aether.Physics2D.Common.Vector2;

namespace Engine;

/// <summary>Small helpers for the solver: the library that computes how bodies, joints and solid contacts move.</summary>
internal static class Solver
{
    public static SolverVector ToSolver(this Vector2 vector) => new(vector.X, vector.Y);

    public static Vector2 FromSolver(this SolverVector vector) => new(vector.X, vector.Y);

    /// <summary>
    /// Wakes a body and everything that touches it or hangs on it. Call it when game code moves, changes or removes a body: the
    /// solver doesn't wake anything then, and a thing that rested on the body would stay in the air.
    /// </summary>
    public static void WakeWithNeighbours(this Body body)
    {
        body.Wake();
        for (var edge = body.ContactList; edge != null; edge = edge.Next) edge.Other.Wake();
        for (var edge = body.JointList; edge != null; edge = edge.Next) edge.Other?.Wake();
    }

    /// <summary>Wakes the <see cref="Rigidbody2D"/> of a solver's body, which wakes the latter before the next step.</summary>
    public static void Wake(this Body body)
    {
        if (body.Tag is Rigidbody2D owner) owner.WakeUp();
    }

    /// <summary>Moves and turns a body at once. Its rotation still counts whole turns, which the limits of hinges need.</summary>
    public static void Teleport(this Body body, BodyPose pose)
    {
        var rotation = body.Rotation + BodyPose.ShortestTurn(body.Rotation, pose.Angle);
        body.SetTransform(pose.Position.ToSolver(), rotation);
    }
}
