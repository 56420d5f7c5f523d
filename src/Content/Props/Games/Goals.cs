namespace Content.Games;

/// <summary>Goals of every kind, such as hoops and nets. A ball that is let go over one of them is cheered, and falls on.</summary>
public static class Goals
{
    private static readonly Asset<SocketTag> _goal = SocketTagValues.DefineTag("HOOP");

    /// <summary>Adds a box in which a ball that <see cref="Scores"/> is cheered.</summary>
    /// <param name="box">The box, in units from the position.</param>
    internal static Holder AddGoal(this Piece furniture, string name, float x, float y, Rect box) =>
        new(furniture.AddGroup(name, x, y), box, _goal);

    /// <summary>Makes a ball score in every <see cref="AddGoal"/>.</summary>
    public static Toy Scores(this Toy ball)
    {
        Moment isInGoal = ball.Stamps(_goal); // the ball touches the goal when it is let go there, and then falls down
        isInGoal.Sounds(Sounds.Magic.Success).Puffs(Puff.Confetti, 0, -40);
        return ball;
    }
}
