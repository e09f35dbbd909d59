#import <Cordova/CDVPlugin.h>

/** The web view keeps what the page stores, the session among it, in the library's folder "WebKit". */
@interface VelnoraNoBackup : CDVPlugin
@end

@implementation VelnoraNoBackup

- (void)pluginInitialize
{
    NSFileManager *files = [NSFileManager defaultManager];
    NSURL *library = [[files URLsForDirectory:NSLibraryDirectory inDomains:NSUserDomainMask] firstObject];
    NSURL *storage = [library URLByAppendingPathComponent:@"WebKit" isDirectory:YES];
    [files createDirectoryAtURL:storage withIntermediateDirectories:YES attributes:nil error:nil];

    NSError *error = nil;
    if (![storage setResourceValue:@YES forKey:NSURLIsExcludedFromBackupKey error:&error]) {
        NSLog(@"The page's storage is not kept out of the backup: %@", error);
    }
}

@end
