/*
 * Tells the callback of LogIn how it ended, with cancelling kept apart from failing.
 */
namespace Keltro.Platform;

public enum PlatformLoginResult
{
    Success = 0,
    Failed = 1,
    Canceled = 2,
}
