/*
 * Names the kinds of build; Constants.BuildType yields Admin or Production.
 */
namespace Core.Common;

public enum BuildType
{
    Development,
    Production,
    Admin,
}
