using nkast.Aether.Physics2D.Dynamics;
using SolverVector = nkast.Aether.Physics2D.Common.Vector2;

namespace Engine;

/// <summary>Small bridges to the library that solves bodies, joints and solid contacts.</summary>
internal static class Solver
{
    public static SolverVector ToSolver(this Vector2 vector) => new(vector.X, vector.Y);

    public static Vector2 FromSolver(this SolverVector vector) => new(vector.X, vector.Y);

    /// <summary>The solver wakes nobody when code moves or changes a body; what rests on it would hang in the air.</summary>
    public static void WakeWithNeighbours(this Body body)
    {
        body.Wake();
        for (var edge = body.ContactList; edge != null; edge = edge.Next) edge.Other.Wake();
        for (var edge = body.JointList; edge != null; edge = edge.Next) edge.Other?.Wake();
    }

    public static void Wake(this Body body)
    {
        if (body.Tag is Rigidbody2D owner) owner.WakeUp();
    }

    /// <summary>Puts the body where code has put its object, without losing count of its turns.</summary>
    public static void Teleport(this Body body, BodyPose pose) =>
        body.SetTransform(pose.Position.ToSolver(), body.Rotation + BodyPose.ShortestTurn(body.Rotation, pose.Angle));
}
