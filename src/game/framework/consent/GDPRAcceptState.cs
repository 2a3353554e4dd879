/*
 * Answers to the consent question, of which only Accepted ends GDPRManager's setup.
 */
namespace Core.GDPR;

public enum GDPRAcceptState
{
    Unknown = 0,
    AcceptanceRequired = 1,
    DoesNotApply = 2,
    Accepted = 3,
}
