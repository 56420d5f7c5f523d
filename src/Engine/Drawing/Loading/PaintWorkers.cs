using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>A few workers that run paint jobs in the order given, and rest when there are none.</summary>
internal sealed class PaintWorkers
{
    private static readonly int _maxWorkers = Math.Clamp(Environment.ProcessorCount - 1, 1, 4);

    private readonly Lock _gate = new();
    private readonly List<PaintJob> _waiting = [];
    private readonly BlockingCollection<PaintJob> _finished = [];
    private int _workers;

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

    /// <summary>A job that has begun is finished all the same.</summary>
    public void Remove(PaintJob job)
    {
        lock (_gate)
        {
            if (_waiting.Remove(job)) job.Dispose();
        }
    }

    public bool TryTakeFinished(TimeSpan patience, [NotNullWhen(true)] out PaintJob? job) => _finished.TryTake(out job, patience);

    private void Work()
    {
        while (TakeNext() is { } job)
        {
            job.Run();
            _finished.Add(job);
        }
    }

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
