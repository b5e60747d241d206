/*
 * Wraps a module's handler as a command, holding the player's lock around it if it changes the
 * world, and turns whatever it throws into the module's own failure.
 */
namespace Vorn.Controller;

public abstract partial class ModuleBase
{
    private sealed class Command<T>(ModuleBase module, string failureText, Action<T> execute, bool changesWorld)
        : SimpleCommand
        where T : CustomControllerNotification<T>
    {
        public override void Execute(IControllerNotification notification)
        {
            try
            {
                if (changesWorld)
                    ExecuteLocked((T)notification);
                else
                    execute((T)notification);
            }
            catch (Exception failure)
            {
                // Texts of nested commands add up from the outside in, and the caught exception
                // stays reachable as the cause.
                throw module.CreateFailure(failureText + failure.Message, failure);
            }
        }

        private void ExecuteLocked(T notification)
        {
            var player = module.UserProxy;
            player.Lock();
            try
            {
                execute(notification);
            }
            finally
            {
                player.Unlock();
            }
        }
    }
}
