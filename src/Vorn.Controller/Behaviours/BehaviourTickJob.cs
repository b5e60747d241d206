using Common.Worker;

namespace Vorn.Controller;

/// <summary>Handles the events that an actor waits with, then lets its rules see what time it is.</summary>
internal sealed class BehaviourTickJob(BehaviourBatchExecuter executer, IUserProxy player) : SequenceJob
{
    public BehaviourBatchExecuter BehaviourTreeExecuter => executer;

    public override void Execute()
    {
        player.Lock();
        try
        {
            executer.Flush();
        }
        finally
        {
            player.Unlock();
        }
    }
}
