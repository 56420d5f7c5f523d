using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Runs paint jobs in the background, on up to four threads, in the order in which they were added.</summary>
internal sealed class PaintWorkers
{
    private static readonly int _maxWorkers = Math.Clamp(Environment.ProcessorCount - 1, 1, 4);

    private readonly Lock _gate = new(); // guards the two fields below
    private readonly List<PaintJob> _waiting = [];
    private int _workers;

    private readonly BlockingCollection<PaintJob> _finished = [];

    public void Add(PaintJob job)
    {
        lock (_gate)
        {
            _waiting.Add(job);
            if (_workers == _maxWorkers) return;
            _workers++;
        }

        Task.Run(Work);
    }

    public void MoveToFront(PaintJob job)
    {
        lock (_gate)
        {
            if (_waiting.Remove(job)) _waiting.Insert(0, job);
        }
    }

    /// <summary>Drops a job that still waits. One that has begun is finished all the same.</summary>
    public void Remove(PaintJob job)
    {
        lock (_gate)
        {
            if (_waiting.Remove(job)) job.Dispose();
        }
    }

    /// <summary>Takes the next finished job, and waits for one if need be. The caller disposes it.</summary>
    public bool TryTakeFinished(TimeSpan timeout, [NotNullWhen(true)] out PaintJob? job) => _finished.TryTake(out job, timeout);

    private void Work()
    {
        while (TakeNext() is { } job)
        {
            job.Run();
            _finished.Add(job);
        }
    }

    /// <summary>Returns the next job; or null if none waits, which ends the worker.</summary>
    private PaintJob? TakeNext()
    {
        lock (_gate)
        {
            if (_waiting is [var job, ..])
            {
                _waiting.RemoveAt(0);
                return job;
            }

            _workers--;
            return null;
        }
    }
}
