/*
 * Runs routines: Start takes each through its first stretch at once, and two passes per frame move
 * those that are due. Finished ones stay listed until the end-of-frame pass has run, so indexes
 * hold while routines start or stop others.
 */
using System.Collections;

namespace Engine;

internal sealed class RoutineList
{
    private readonly List<Routine> routines = [];
    private bool atEnd;

    public Routine Start(SceneScript owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        owner.Routines++;
        if (owner.Object.Active)
        {
            // Listed first, because its first stretch may stop all routines of its script.
            routines.Add(routine);
            routine.Move(atEnd);
            return routine;
        }
        // Takes back the count raised above and disposes the steps, which never ran.
        routine.Stop();
        Scene.Try(owner, static o => throw new InvalidOperationException($"{o}: a routine cannot start on an inactive object."));
        return routine;
    }

    public void StopAll(SceneScript owner)
    {
        for (int i = 0; owner.Routines > 0 && i < routines.Count; i++)
        {
            if (routines[i].Owner == owner)
                routines[i].Stop();
        }
    }

    /// <summary>Routines that wait for the next frame or for seconds.</summary>
    public void Move() => Move(waitingForEnd: false);

    public void MoveAtEndOfFrame()
    {
        // Tells a routine that yields EndOfFrame during this pass to wait for frame 8 if this is
        // frame 7, not to go on again now.
        atEnd = true;
        Move(waitingForEnd: true);
        atEnd = false;
        routines.RemoveAll(static routine => routine.Done);
    }

    private void Move(bool waitingForEnd)
    {
        for (int i = 0, count = routines.Count; i < count; i++)
        {
            var routine = routines[i];
            if (!routine.Done && routine.WaitsForEnd == waitingForEnd && routine.Frame <= Time.Frame && routine.Until <= Time.Now)
                routine.Move(atEnd);
        }
    }
}
