using Framework.Custom;

namespace Core.Tests;

/// <summary>Tests things that move along straight lines, here a butterfly. It makes 1.2 units a second.</summary>
public class PathFollowTests : FrameworkTest
{
    [Fact]
    public void A_butterfly_flies_from_corner_to_corner_without_a_rest_and_is_further_in_front_the_lower_it_gets()
    {
        SortingGroup depth = Build(() =>
        {
            SortingGroup body = Things.AddObject("Butterfly", 0, 1).AddComponent<SortingGroup>();
            body.GameObject.AddComponent<Butterfly>();
            return body;
        });
        Butterfly butterfly = Find<Butterfly>();

        // The butterfly makes 1.2 units a second. So the first line takes 2.5 seconds, and the last one 2 seconds. The corner between them
        // is given twice, which makes a line without length.
        butterfly.FlyAlong(new(3, 1, 0), new(3, 1, 0), new(3, -1.4f, 0));
        WaitSeconds(2.4f);
        Assert.Equal(2.4f * 1.2f, butterfly.Transform.X, tolerance: 0.001f);
        Assert.Equal(ComponentExtensions.GetOrderByY(1), depth.SortingOrder);

        WaitSeconds(2.2f);
        const int FRONT_ORDER = 31000; // of all that is below y = 0
        Assert.Equal(new Vector3(3, -1.4f, 0), butterfly.Transform.Position);
        Assert.Equal(FRONT_ORDER, depth.SortingOrder);
    }

    [Fact]
    public void A_butterfly_that_is_stopped_stays_where_it_is()
    {
        Butterfly butterfly = Build(() => Things.AddObject("Butterfly", 0, 1).AddComponent<Butterfly>());
        butterfly.FlyAlong(new Vector3(3, 1, 0));
        WaitSeconds(1.25f); // half of the way to x = 3
        butterfly.StopMovement();
        float x = butterfly.Transform.X;
        WaitSeconds(1);
        Assert.InRange(x, 1.4f, 1.6f);
        Assert.Equal(x, butterfly.Transform.X);
    }

    /// <summary>Flies from one given point to the next.</summary>
    private sealed class Butterfly : PathFollow
    {
        private readonly Queue<Vector3> _corners = [];

        public void FlyAlong(params Vector3[] corners)
        {
            Array.ForEach(corners, _corners.Enqueue);
            StartMovement();
        }

        public override void StartMovement()
        {
            startPoint = target!.Position;
            endPoint = _corners.Dequeue();
            base.StartMovement();
        }

        protected override void MovementEnded()
        {
            if (_corners.Count > 0) StartMovement();
        }
    }
}
